using Framework.Actions;
using Framework.UI;

namespace Framework.Extensions;

// A companion and her hero. She joins only somebody who is in her room: with a guest of the strip of people she would vanish.
public partial class LumaretGlisk
{
    private static readonly Vector3 _atTheShoulder = new(-0.5f, 0, 0); // from the root of the hero's rig

    private CharacterController? tobrin; // her hero, when last looked for
    private bool _isWaiting; // for a hero who is out of sight for a while

    private bool IsRiding =>
        GetComponentAbove<CharacterController>(includeInactive: true) is { } person && Transform.Parent == RigOf(person);

    private bool IsHeroHere => tobrin != null && tobrin.GameObject.Scene == GameObject.Scene;

    /// <summary>The first of that name in any room or menu, shown or not.</summary>
    public static CharacterController? GetCharacter(string name) =>
        Scenes.FindComponents<CharacterController>(includeInactive: true).Find(person => person.Name == name);

    public static bool IsFairyVisible(Transform? thing) => thing.OrNone()?.IsInView() == true;

    /// <summary>If she is at their shoulder, she flies on that far from there until they are back.</summary>
    internal void WaitFor(CharacterController hero, Vector3 away)
    {
        if (!IsRiding || hero.Name != attachedCharacter) return;
        StopFlying();
        this.SetNullParent();
        Transform.Position += away;
        Fly();
        _isWaiting = true;
    }

    internal void StopWaitingFor(CharacterController hero)
    {
        if (_isWaiting && hero.Name == attachedCharacter) Join(hero);
    }

    // Whoever is hidden or was put into the strip is to stay there.
    private static bool IsOutOfSight(CharacterController person) =>
        person.GameObject.IsActiveInHierarchy && !IsFairyVisible(person.Transform);

    private static Transform RigOf(CharacterController person) =>
        person.Transform.Children is [{ Children: [var rig, ..] }, ..] ? rig : person.Transform;

    private void WatchTheStrip()
    {
        WhenStripOpens(MenuCharacter_OnOpened);
        WhenSomebodyComes(MenuCharacter_OnCharacterRemoved);
        WhenSomebodyLeaves(MenuCharacter_OnCharacterAdded);
        MenuCharacter? strip = ManagerRunner.Find<MenuManager>()?.menuCharacter;
        strip?.OnMenuCharactersLoaded += MenuCharacter_OnMenuCharactersLoaded;
        WhenGone(() => strip?.OnMenuCharactersLoaded -= MenuCharacter_OnMenuCharactersLoaded);
    }

    private void Join(CharacterController hero)
    {
        _isWaiting = false;
        StopFlying();
        draggableSocketHandler.LeaveSocket(drop: false);
        draggable.sortingGroup.SortingOrder = BEFORE_ALL_ELSE;
        this.SetParent(RigOf(hero));
        Transform.LocalPosition = _atTheShoulder;
        Transform.LocalRotation = Quaternion.Identity;
        Transform.LocalScale = Vector3.One;
        draggable.Rest();
        draggable.draggableRigidbody2D.IsSimulated = true;
        ChangeToStand();
        Fly();
    }

    // Whoever was put into the strip is still here, but hidden: the fairy would vanish with them.
    private void RoomManager_OnRoomLoaded()
    {
        draggable.Rest(); // on the way through a door she has learnt to fall
        if (!isGlisk)
        {
            FlyOn();
            return;
        }
        tobrin = GetCharacter(attachedCharacter);
        if (IsHeroHere && tobrin!.GameObject.IsActiveInHierarchy)
        {
            Join(tobrin);
            wasTouched = false;
        }
        else
        {
            Fly();
        }
    }

    private void RoomManager_OnRoomBeforeSave()
    {
        if (IsCallPending(nameof(FlyOff))) FlyOff();
        if (!isGlisk || draggable.IsRespawning) return;
        tobrin = GetCharacter(attachedCharacter);
        if (!IsHeroHere) return;
        if (IsRiding) Transform.LocalPosition = _atTheShoulder; // and not in the middle of a bob
        else if (tobrin!.GameObject.IsActiveInHierarchy) Join(tobrin);
    }

    /// <summary>She calls her hero, who was found in another room, or out of sight in this one.</summary>
    private void MenuCharacter_OnMenuCharactersLoaded(List<CharacterController> people)
    {
        tobrin = GetCharacter(attachedCharacter);
        if (tobrin == null || !wasTouched || isBeingHeld || roomManager?.CurrentRoom is not { } room) return;
        if (IsHeroHere && !(IsOutOfSight(tobrin) && IsFairyVisible(Transform))) return;
        Fetching.DropInto(room, tobrin, Transform.PositionXY);
        Join(tobrin);
        wasTouched = false;
    }

    private void MenuCharacter_OnCharacterAdded(CharacterController person)
    {
        if (person.Name == attachedCharacter && !IsFairyVisible(Transform)) Join(person);
    }

    private void MenuCharacter_OnCharacterRemoved(CharacterController person)
    {
        if (person.Name != attachedCharacter || !IsRiding) return;
        Fly();
        GetComponentBelow<ActionTransform>(includeInactive: true)?.Execute();
        draggable.IsEnabled = true;
    }

    private void MenuCharacter_OnOpened()
    {
        tobrin = GetCharacter(attachedCharacter);
        if (IsHeroHere && !IsFairyVisible(tobrin!.Transform) && !IsFairyVisible(Transform)) Join(tobrin);
    }
}
