namespace Framework.Core;

/// <summary>The list of all skins, which are the looks that furniture can have, and the parts of the button that shows them.</summary>
public class SkinsManagerData : DataAsset
{
    // What GetSkinsNotificationButtonInfo passes on.
    public Button? button; // stays null: the game makes the button from its template
    public Button? menuButton; // the template of the button; its first child is the badge
    public Sprite? skinsAreHiddenSprite;
    public Sprite? skinsAreVisibleSprite;
    public AudioClip? buttonSound;
    public Sprite? notificationSprite;

    public List<SkinData> skins = []; // each has a tag of its own

    /// <summary>Finds a skin by the name of its tag, and logs a warning if there is none.</summary>
    public SkinData? GetSkinByTag(string skinTag)
    {
        SkinData? found = GetSkin(skinTag);
        if (found is null) Debug.LogWarning($"## Could not find tag with {skinTag} in skin data!", this);
        return found;
    }

    /// <summary>Finds a skin by its tag.</summary>
    public SkinData? GetSkin(SkinTag skinTag) => skins.Find(skin => skin.skinTag == skinTag);

    /// <summary>Finds a skin by the name of its tag, without a warning if there is none.</summary>
    public SkinData? GetSkin(string skinTag) => skins.Find(skin => skin.skinTag?.Name == skinTag);

    /// <summary>Returns the place of a skin in <see cref="skins"/>, or -1 if there is none with that tag.</summary>
    public int GetSkinIndex(SkinTag skinTag) => skins.FindIndex(skin => skin.skinTag == skinTag);

    public SkinTag? GetSkinTagByIndex(int index) => skins.ElementAtOrDefault(index)?.skinTag;

    /// <summary>Returns the pictures that a skin gives to the parts of the furniture.</summary>
    public Sprite?[] GetSprites(SkinTag skinTag) => GetSkin(skinTag)?.sprites ?? [];

    /// <summary>Returns the small picture of a skin for the chooser.</summary>
    public Sprite? GetIcon(SkinTag skinTag) => GetSkin(skinTag)?.previewIcon;

    /// <summary>Finds the skins that another app of the family gives.</summary>
    /// <param name="id">The app's identifier.</param>
    public SkinData[] GetSkinDataByGameBundleID(string id)
    {
        SkinData[] found = [.. skins.Where(skin => skin.gameBundleID == id)];
        bool givesSkins = id != "" && !id.Contains("home"); // the game at home gives none
        if (found.Length == 0 && givesSkins)
            Debug.LogWarning($"Skin not found in the SkinsManagerData with the game bundle id of <b>{id}</b>!", this);
        return found;
    }

    public SkinsNotificationButtonInfo GetSkinsNotificationButtonInfo() =>
        new(button, menuButton, skinsAreHiddenSprite, skinsAreVisibleSprite, buttonSound, notificationSprite);
}
