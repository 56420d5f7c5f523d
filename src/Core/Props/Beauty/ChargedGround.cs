using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// Ground that is charged with electricity, such as the mat in front of an electric fence. It changes the looks of the people who stand on
/// it, and changes them back as soon as it is out of the child's view.
/// </summary>
/// <remarks>Changed looks can't be saved. So each subclass also has to change everybody back before a save.</remarks>
public abstract class ChargedGround : Prop
{
    protected bool isVisible; // whether the ground is in the view

    /// <summary>A list with one value, which is true while the ground is switched off. Content sets it.</summary>
    protected abstract DataHolderBool OffFlag { get; }

    protected bool IsCharged
    {
        get
        {
            bool isSwitchedOff = OffFlag.GetValue(index: 0);
            return !isSwitchedOff;
        }
    }

    /// <summary>
    /// Whether the room is still being set up. The people in it are not ready to be changed then, although they may fall onto the ground
    /// already.
    /// </summary>
    protected static bool IsRoomLoading => ManagerRunner.Find<RoomManager>() is { IsLoadingRoom: true };

    protected override void Start()
    {
        AfterPause(ChangeEverybody); // the subclass has changed everybody back before the save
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

    /// <summary>Changes the people who stand on the ground, if the ground is charged.</summary>
    protected abstract void ChangeEverybody();

    /// <summary>Gives the people whom the ground has changed their normal looks back.</summary>
    protected abstract void ChangeEverybodyBack();

    /// <summary>Returns the people who stand on the ground. Babies on their arms are not among them.</summary>
    protected List<CharacterController> FindPeople()
    {
        List<CharacterController> people = [];
        foreach (Transform child in Transform.Children)
        {
            if (child.GetComponent<CharacterController>() is { GameObject.IsActiveInHierarchy: true } person) people.Add(person);
        }
        return people;
    }

    private void ChangeEverybodyIfSeen()
    {
        if (isVisible && !IsRoomLoading) ChangeEverybody();
    }
}
