using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// Ground that is charged with electricity, such as the mat in front of an electric fence. It changes the looks of the people who stand on
/// it, and changes them back as soon as it is out of the child's view.
/// </summary>
public abstract class Charged : Prop
{
    protected bool isVisible; // whether the ground is in the view

    /// <summary>Holds true while the ground is switched off.</summary>
    protected abstract DataHolderBool OffFlag { get; }

    protected bool IsCharged
    {
        get
        {
            bool isSwitchedOff = OffFlag.GetValue(index: 0); // the flag is a list with one value
            return !isSwitchedOff;
        }
    }

    /// <summary>
    /// Whether the room is still being set up. The people in it are not ready to be changed then, although they may fall onto the ground
    /// already.
    /// </summary>
    protected static bool IsRoomLoading => ManagerRunner.Find<RoomManager>() is { IsLoadingRoom: true };

    /// <summary>The people who stand on the ground. Babies on their arms are not among them.</summary>
    protected List<CharacterController> PeopleOnIt =>
        [.. Transform.Children.Select(child => child.GetComponent<CharacterController>()).OfType<CharacterController>()
            .Where(person => person.GameObject.IsActiveInHierarchy)];

    protected override void Start()
    {
        AfterPause(ChangeEverybody); // the save at the pause has changed everybody back
        WhenLoaded(ChangeEverybodyIfSeen);
    }

    protected override void WhenVisible()
    {
        isVisible = true;
        ChangeEverybodyIfSeen();
    }

    protected override void WhenInvisible()
    {
        isVisible = false;
        ChangeEverybodyBack();
    }

    /// <summary>Changes the people who stand on the ground, if it is charged.</summary>
    protected abstract void ChangeEverybody();

    protected abstract void ChangeEverybodyBack();

    private void ChangeEverybodyIfSeen()
    {
        if (isVisible && !IsRoomLoading) ChangeEverybody();
    }
}
