namespace Framework.Core;

/// <summary>Why a thing has a file of its own. These are no flags that can be combined: each thing has one reason.</summary>
public enum ShareableFlags
{
    WriteToSharedFolder, // several rooms share the thing, such as a lift's cabin
    Character, // the character menu fetches the person
    ItemToTransfer, // the thing is sent to another game
    PhoneCalledShareable, // a phone call brings the thing, such as a taxi
}

/// <summary>
/// Gives a thing or a person a file of its own, besides that of the room, so that menus and other games can fetch it from any room.
/// </summary>
[Saved]
public class Shareable : Behaviour
{
    // Categories of things. The category of a person is a page of the character menu, from 0 up.
    public const int NO_CATEGORY = -1;
    public const int TRANSFER_CATEGORY = -2;
    public const int PHONE_CATEGORY = -3;

    public ShareableFlags ShareOptions;
    [Saved] private int _characterCategory; // only the save format asks for it
    [Saved] private uint _favorite;
    public ShareableTag? shareableTag;

    private RoomManager? _roomManager;

    /// <summary>Not 0 for one of the child's favourites.</summary>
    public uint Favorite { get => _favorite; set => _favorite = value; }

    /// <summary>The name of the thing's own file.</summary>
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

    /// <summary>The name that tells who or what this is, in every game of the family.</summary>
    internal string TagName => shareableTag == null ? "None" : shareableTag.Name;

    internal int Category => ShareOptions switch
    {
        ShareableFlags.Character => CategoryOfCharacter(),
        ShareableFlags.ItemToTransfer => TRANSFER_CATEGORY,
        ShareableFlags.PhoneCalledShareable => PHONE_CATEGORY,
        _ => NO_CATEGORY,
    };

    private int CategoryOfCharacter()
    {
        if (GetComponent<IShareableCategoryProvider>() is { } provider) return provider.GetShareableCategory();
        Debug.LogError("No IShareableCategoryProvider", this);
        return 0;
    }
}
