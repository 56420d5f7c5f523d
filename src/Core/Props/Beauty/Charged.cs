using Framework.Extensions;

namespace Framework.Custom;

/// <summary>Ground that tingles. It changes those who stand on it, for as long as they are seen there.</summary>
public abstract class Charged : Prop
{
    protected bool isVisible;

    /// <summary>Holds false while it is charged.</summary>
    protected abstract DataHolderBool Switch { get; }

    protected bool IsCharged => !Switch.GetValue(0);

    /// <summary>Those who fall in a room that is still being laid out have yet to begin: what changes them must wait.</summary>
    protected static bool IsRoomLoading => ManagerRunner.Find<RoomManager>() is { IsLoadingRoom: true };

    /// <summary>Those who stand on it, but not the babies on their arms.</summary>
    protected List<CharacterController> PeopleOnIt =>
        [.. Transform.Children.Select(child => child.GetComponent<CharacterController>()).OfType<CharacterController>()
            .Where(person => person.GameObject.IsActiveInHierarchy)];

    protected override void Start()
    {
        AfterPause(ChangeEverybody);
        WhenLoaded(ChangeWhoeverIsSeen);
    }

    protected override void WhenVisible()
    {
        isVisible = true;
        ChangeWhoeverIsSeen();
    }

    protected override void WhenInvisible()
    {
        isVisible = false;
        ChangeEverybodyBack();
    }

    /// <summary>Unless it is not charged.</summary>
    protected abstract void ChangeEverybody();

    protected abstract void ChangeEverybodyBack();

    private void ChangeWhoeverIsSeen()
    {
        if (isVisible && !IsRoomLoading) ChangeEverybody();
    }
}
