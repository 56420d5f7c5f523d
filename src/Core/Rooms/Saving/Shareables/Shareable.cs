namespace Framework.Core;

/// <summary>Why a thing has a file of its own. Each thing has one reason; these are no flags that can be combined.</summary>
public enum ShareableFlags
{
    WriteToSharedFolder, // several rooms share the thing, such as a lift's cabin
    Character, // the character menu fetches the person
    ItemToTransfer, // the thing is sent to another game
    PhoneCalledShareable, // a phone call brings the thing, such as a taxi
}

/// <summary>
/// Gives a thing or a person a file of its own, besides that of the room, so that menus, other rooms and other games can load it.
/// </summary>
[Saved]
public class Shareable : Behaviour
{
    // A category tells what a file contains. That of a person is a page of the character menu, from 0 up. Other things have these:
    public const int NO_CATEGORY = -1;
    public const int TRANSFER_CATEGORY = -2;
    public const int PHONE_CATEGORY = -3;

    public ShareableFlags ShareOptions; // why this has a file of its own
    [Saved] private int _characterCategory; // not used, but part of the save format
    [Saved] private uint _favorite;
    public ShareableTag? shareableTag; // who or what this is

    private RoomManager? _roomManager;

    /// <summary>1 for one of the child's favourites, and 0 for everybody else.</summary>
    public uint Favorite { get => _favorite; set => _favorite = value; }

    /// <summary>The name of the shareable's own file, with its ending.</summary>
    public virtual string NameAndExtensionOnDisk
    {
        get
        {
            if (_roomManager == null) _roomManager = ManagerRunner.Find<RoomManager>();
            return ShareableFile.NameOf(_roomManager!.AssetDatabase.GetIdentifier(GameObject.InstanceId));
        }
    }

    /// <summary>Whether this thing lies in another shareable, into whose file it is written then.</summary>
    internal bool IsNested => Transform.Parent?.GetComponentAbove<Shareable>(includeInactive: true) != null;

    /// <summary>The name that tells who or what this is, in every game of the family. "None" if there is no tag.</summary>
    internal string TagName => shareableTag == null ? "None" : shareableTag.Name;

    internal int Category => ShareOptions switch
    {
        ShareableFlags.Character => CategoryOfCharacter(),
        ShareableFlags.ItemToTransfer => TRANSFER_CATEGORY,
        ShareableFlags.PhoneCalledShareable => PHONE_CATEGORY,
        _ => NO_CATEGORY,
    };

    // Returns a page of the character menu.
    private int CategoryOfCharacter()
    {
        if (GetComponent<IShareableCategoryProvider>() is { } provider) return provider.GetShareableCategory();
        Debug.LogError("No IShareableCategoryProvider", this);
        return 0;
    }
}
