using Framework.Actions;
using Framework.UI;

namespace Framework.Extensions;

// This part of the small fairy is about her hero: the person whose companion she is, and at whose shoulder she flies. The child can put
// people into the strip of people at the screen's edge, and pull them out of it in any room. The strip hides whoever is in it, and with
// them a fairy at their shoulder. So she joins only a hero who is in her room.
public partial class LumaretGlisk
{
    private static readonly Vector3 _shoulderPosition = new(-0.5f, 0, 0); // units from the hero's place for her

    private CharacterController? _hero; // as found last; null if they were in no room and not in the strip
    private bool _isWaitingForHero; // who is hidden for a while

    /// <summary>Whether she flies at a person's shoulder.</summary>
    private bool IsWithHero =>
        GetComponentAbove<CharacterController>(includeInactive: true) is { } person && Transform.Parent == FindFairyPlace(person);

    private bool IsHeroInRoom => _hero != null && _hero.GameObject.Scene == GameObject.Scene;

    /// <summary>Finds the first person of that name in any room or in the strip of people, also if they are hidden.</summary>
    public static CharacterController? GetCharacter(string name) =>
        Scenes.FindComponents<CharacterController>(includeInactive: true).Find(person => person.Name == name);

    /// <summary>Returns whether a fairy, or anything else, is in the part of the room that the child sees.</summary>
    public static bool IsFairyVisible(Transform? thing) => thing.OrNone()?.IsInView() == true;

    /// <summary>Makes her wait for her hero, who is about to be hidden. If she isn't with them, nothing happens.</summary>
    /// <param name="offset">From where she is now to where she waits.</param>
    internal void WaitFor(CharacterController hero, Vector3 offset)
    {
        if (!IsWithHero || hero.Name != attachedCharacter) return;
        StopFlying();
        this.SetNullParent();
        Transform.Position += offset;
        Fly();
        _isWaitingForHero = true;
    }

    /// <summary>Brings her back to her hero, who is no longer hidden, if she has waited for them.</summary>
    internal void StopWaitingFor(CharacterController hero)
    {
        if (_isWaitingForHero && hero.Name == attachedCharacter) Join(hero);
    }

    /// <summary>
    /// Returns whether a person is in the room, but not in the part that the child sees. Somebody who is hidden counts as being in sight:
    /// they must stay where they are.
    /// </summary>
    private static bool IsOutOfSight(CharacterController person) =>
        person.GameObject.IsActiveInHierarchy && !IsFairyVisible(person.Transform);

    /// <summary>Finds the part of a hero to which the fairy belongs: the first child of their first child, or else the hero.</summary>
    private static Transform FindFairyPlace(CharacterController person) =>
        person.Transform.Children is [{ Children: [var place, ..] }, ..] ? place : person.Transform;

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
        draggableSocketHandler.ForceOutOfSocket(drop: false);
        draggable.sortingGroup.SortingOrder = FRONT_ORDER;
        this.SetParent(FindFairyPlace(hero));
        Transform.LocalPosition = _shoulderPosition;
        Transform.LocalRotation = Quaternion.Identity;
        Transform.LocalScale = Vector3.One;
        draggable.Rest();
        draggable.draggableRigidbody2D.IsSimulated = true;
        ChangeToStand();
        Fly();
    }

    /// <summary>Called when the room is loaded, and when she has come back after she was thrown away.</summary>
    private void SettleInRoom()
    {
        draggable.Rest(); // things that come through a door are made to fall
        if (!isGlisk)
        {
            FlyOn();
            return;
        }

        _hero = GetCharacter(attachedCharacter);
        bool canJoinHero = IsHeroInRoom && _hero!.GameObject.IsActiveInHierarchy;
        if (canJoinHero)
        {
            Join(_hero!);
            wasTouched = false;
        }
        else
        {
            Fly();
        }
    }

    private void PrepareForSave()
    {
        if (IsCallPending(nameof(FlyOff))) FlyOff();
        if (!isGlisk || draggable.IsRespawning) return;
        _hero = GetCharacter(attachedCharacter);
        if (!IsHeroInRoom) return;
        if (IsWithHero) Transform.LocalPosition = _shoulderPosition; // she may be at any height of her flight
        else if (_hero!.GameObject.IsActiveInHierarchy) Join(_hero);
    }

    /// <summary>
    /// Called when the strip of people has opened and shows everybody. If the child has taken her from her hero, and the hero is in
    /// another room or out of sight, she brings the hero to where she is.
    /// </summary>
    private void CallHero(List<CharacterController> people)
    {
        _hero = GetCharacter(attachedCharacter);
        if (_hero == null || !wasTouched || isBeingHeld || roomManager?.CurrentRoom is not { } room) return;
        bool seesOnlyFairy = IsOutOfSight(_hero) && IsFairyVisible(Transform);
        if (IsHeroInRoom && !seesOnlyFairy) return;
        Fetching.DropInto(room, _hero, Transform.PositionXY);
        Join(_hero);
        wasTouched = false;
    }

    /// <summary>
    /// Called when somebody was put into the strip of people. If it is her hero, and she is out of sight, she goes along.
    /// </summary>
    private void LeaveWithHero(CharacterController person)
    {
        if (person.Name == attachedCharacter && !IsFairyVisible(Transform)) Join(person);
    }

    /// <summary>
    /// Called when somebody was pulled out of the strip of people. If it is her hero, and she is with them, she flies again.
    /// </summary>
    private void FlyWhenHeroComes(CharacterController person)
    {
        if (person.Name != attachedCharacter || !IsWithHero) return;
        Fly();
        GetComponentBelow<ActionTransform>(includeInactive: true)?.Execute(); // she spins round, as at a tap
        draggable.IsEnabled = true;
    }

    /// <summary>Called when the strip of people opens. If neither she nor her hero is in sight, she joins them.</summary>
    private void JoinHeroOutOfSight()
    {
        _hero = GetCharacter(attachedCharacter);
        if (IsHeroInRoom && !IsFairyVisible(_hero!.Transform) && !IsFairyVisible(Transform)) Join(_hero);
    }
}
