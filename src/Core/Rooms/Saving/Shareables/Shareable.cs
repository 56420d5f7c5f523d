namespace Framework.Core;

/// <summary>Why a thing has a file of its own. There is always one reason only, although these are called flags.</summary>
public enum ShareableFlags { WriteToSharedFolder, Character, ItemToTransfer, PhoneCalledShareable }

/// <summary>Gives a thing a file of its own, so that menus and other apps can fetch it from any room.</summary>
[Saved]
public class Shareable : Behaviour
{
    // The categories of things that are no characters. The category of a character is a page of the character menu, from 0 up.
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

    /// <summary>Whether it lies in another shareable. It is written into the file of that one then.</summary>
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
