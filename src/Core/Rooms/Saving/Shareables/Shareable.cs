namespace Framework.Core;

/// <summary>What a thing has a file of its own for; one of these, never several.</summary>
public enum ShareableFlags { WriteToSharedFolder, Character, ItemToTransfer, PhoneCalledShareable }

/// <summary>Marks a thing that menus and other apps can fetch from wherever it was left: it gets a file of its own.</summary>
[Saved]
public class Shareable : Behaviour
{
    // The categories of what is no character. A character's is its page in the menu, from 0 up.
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

    public virtual string NameAndExtensionOnDisk
    {
        get
        {
            if (_roomManager == null) _roomManager = ManagerRunner.Find<RoomManager>();
            return ShareableFile.NameOf(_roomManager!.AssetDatabase.GetIdentifier(GameObject.InstanceId));
        }
    }

    /// <summary>It lies in another shareable, and is written to that one's file.</summary>
    internal bool IsNested => Transform.Parent?.GetComponentAbove<Shareable>(includeInactive: true) != null;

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
