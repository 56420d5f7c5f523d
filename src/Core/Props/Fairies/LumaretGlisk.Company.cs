using System.Diagnostics.CodeAnalysis;
using Framework.Actions;
using Framework.UI;

namespace Framework.Extensions;

// This part of the small fairy is about her hero: the person whose companion she is, and at whose shoulder she flies. Once a finger has
// taken her away from there (wasTouched), she stays elsewhere, until one of these occasions brings the two together again. The strip is
// the one at the screen's edge, into which the child can put people, to pull them out in any room.
//
// She comes to her hero when
// - the room is loaded (SettleInRoom) or about to be saved (PrepareForSave),
// - the strip opens, and neither of them is in sight (JoinHeroOutOfSight),
// - the hero is put into the strip, and she is out of sight (LeaveWithHero).
// The hero comes to her when the strip shows everybody, and the hero isn't in the room, or only she is in sight (CallHero).
public partial class LumaretGlisk
{
    private static readonly Vector3 _shoulderPosition = new(-0.5f, 0, 0); // units from the hero's place for her

    private bool _isWaitingForHero; // her hero is hidden for a while; see WaitFor

    private CharacterController? Hero => GetCharacter(attachedCharacter);

    /// <summary>Whether she flies at a person's shoulder.</summary>
    private bool IsWithHero =>
        GetComponentAbove<CharacterController>(includeInactive: true) is { } person && Transform.Parent == FindFairyPlace(person);

    /// <summary>Finds the first person of that name in any room or in the strip of people, also if they are hidden.</summary>
    public static CharacterController? GetCharacter(string name) =>
        Scenes.FindComponents<CharacterController>(includeInactive: true).Find(person => person.Name == name);

    /// <summary>Returns whether a fairy is in the part of the room that the child sees.</summary>
    public static bool IsFairyVisible(Transform? fairy) => fairy.OrNone()?.IsInView() == true;

    /// <summary>Makes her wait for her hero, who is about to be hidden. If she isn't with them, nothing happens.</summary>
    /// <param name="offset">From where she is now to where she waits.</param>
    internal void WaitFor(CharacterController hero, Vector3 offset)
    {
        if (!IsWithHero || !IsHero(hero)) return;
        StopFlying();
        this.SetNullParent();
        Transform.Position += offset;
        Fly();
        _isWaitingForHero = true;
    }

    /// <summary>Brings her back to her hero, who is no longer hidden, if she has waited for them.</summary>
    internal void StopWaitingFor(CharacterController hero)
    {
        if (_isWaitingForHero && IsHero(hero)) Join(hero);
    }

    private static bool IsSwitchedOff(CharacterController person) => !person.GameObject.IsActiveInHierarchy;

    /// <summary>
    /// Finds the part of a hero to which the fairy belongs. Content puts it first among the children of the hero's picture, which is their
    /// first child. Somebody without such a part has the fairy on themselves.
    /// </summary>
    private static Transform FindFairyPlace(CharacterController person)
    {
        Transform? picture = person.Transform.Children.FirstOrDefault();
        return picture?.Children.FirstOrDefault() ?? person.Transform;
    }

    private bool IsHero(CharacterController person) => person.Name == attachedCharacter;

    /// <summary>Returns whether a hero is in the same room as she is, and not in the strip of people.</summary>
    private bool IsInRoom([NotNullWhen(true)] CharacterController? hero) => hero != null && hero.GameObject.Scene == GameObject.Scene;

    private void WatchStripOfPeople()
    {
        WhenStripOpens(JoinHeroOutOfSight);
        WhenPulledFromStrip(FlyWhenHeroComes);
        WhenPutIntoStrip(LeaveWithHero);
        MenuCharacter? strip = ManagerRunner.Find<MenuManager>()?.menuCharacter;
        strip?.OnMenuCharactersLoaded += CallHero;
        WhenGone(() => strip?.OnMenuCharactersLoaded -= CallHero);
    }

    /// <summary>Puts her at her hero's shoulder, where she flies on.</summary>
    private void Join(CharacterController hero)
    {
        _isWaitingForHero = false;
        StopFlying();
        _socketHandler.ForceOutOfSocket(drop: false);
        _draggable.sortingGroup.SortingOrder = FRONT_ORDER;
        this.SetParent(FindFairyPlace(hero));
        Transform.LocalPosition = _shoulderPosition;
        Transform.LocalRotation = Quaternion.Identity;
        Transform.LocalScale = Vector3.One;
        _draggable.Rest();
        _draggable.draggableRigidbody2D.IsSimulated = true; // so that a finger finds her
        ChangeToStand();
        Fly();
    }

    /// <summary>Makes her fly when the room is loaded, and when she has come back after she was thrown away.</summary>
    private void SettleInRoom()
    {
        _draggable.Rest(); // if she has come through a door, she has begun to fall, as all things do
        if (!IsCompanion)
        {
            FlyOn();
            return;
        }

        CharacterController? hero = Hero;
        if (!IsInRoom(hero) || IsSwitchedOff(hero))
        {
            Fly();
            return;
        }
        Join(hero);
        wasTouched = false;
    }

    private void PrepareForSave()
    {
        if (IsCallPending(nameof(FlyOff))) FlyOff(); // at once, since the save doesn't contain the pending call
        if (!IsCompanion || _draggable.IsRespawning) return;
        CharacterController? hero = Hero;
        if (!IsInRoom(hero)) return;
        if (IsWithHero) Transform.LocalPosition = _shoulderPosition; // she may be at any height of her flight
        else if (!IsSwitchedOff(hero)) Join(hero);
    }

    /// <summary>
    /// Called when the strip of people has opened and shows everybody. If the child has taken her from her hero, and the hero is in
    /// another room or out of sight, she brings the hero to where she is.
    /// </summary>
    private void CallHero(List<CharacterController> people)
    {
        if (!wasTouched || _isHeld || _rooms?.CurrentRoom is not { } room) return;
        CharacterController? hero = Hero;
        if (hero == null) return;
        bool isHeroOutOfSight = !hero.IsInView() && !IsSwitchedOff(hero); // a hero hidden in this room stays there
        bool isOnlyFairyInSight = isHeroOutOfSight && IsFairyVisible(Transform);
        if (IsInRoom(hero) && !isOnlyFairyInSight) return;
        Fetching.DropInto(room, hero, Transform.PositionXY);
        Join(hero);
        wasTouched = false;
    }

    /// <summary>
    /// Called when somebody was put into the strip of people. If it is her hero, and she is out of sight, she goes along. Hidden with them,
    /// she doesn't fly until they are pulled out again (<see cref="FlyWhenHeroComes"/>).
    /// </summary>
    private void LeaveWithHero(CharacterController person)
    {
        if (IsHero(person) && !IsFairyVisible(Transform)) Join(person);
    }

    /// <summary>
    /// Called when somebody was pulled out of the strip of people. If it is her hero, and she is with them, she flies again.
    /// </summary>
    private void FlyWhenHeroComes(CharacterController person)
    {
        if (!IsHero(person) || !IsWithHero) return;
        Fly();
        GetComponentBelow<ActionTransform>(includeInactive: true)?.Execute(); // she spins round, as at a tap
        _draggable.IsEnabled = true;
    }

    /// <summary>Called when the strip of people opens. If neither she nor her hero is in sight, she joins them.</summary>
    private void JoinHeroOutOfSight()
    {
        CharacterController? hero = Hero;
        if (IsInRoom(hero) && !hero.IsInView() && !IsFairyVisible(Transform)) Join(hero);
    }
}
