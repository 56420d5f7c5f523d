namespace Framework.Core;

/// <summary>The list of all skins, which are the looks that furniture can have, and the parts of the button that shows them.</summary>
public class SkinsManagerData : DataAsset
{
    // See SkinsNotificationButtonInfo.
    public Button? button;
    public Button? menuButton; // its first child is the badge
    public Sprite? skinsAreHiddenSprite;
    public Sprite? skinsAreVisibleSprite;
    public AudioClip? buttonSound;
    public Sprite? notificationSprite;

    public List<SkinData> skins = [];

    /// <summary>Finds a skin by the name of its tag. If there is none, this is logged as a warning.</summary>
    public SkinData? GetSkinByTag(string skinTag)
    {
        SkinData? found = skins.Find(skin => skin.skinTag?.Name == skinTag);
        if (found is null) Debug.LogWarning($"## Could not find tag with {skinTag} in skin data!", this);
        return found;
    }

    public SkinData? GetSkin(SkinTag skinTag) => skins.FindLast(skin => skin.skinTag == skinTag);

    public SkinData? GetSkin(string skinTag) => skins.FindLast(skin => skin.skinTag?.Name == skinTag);

    public int GetSkinIndex(SkinTag skinTag) => skins.FindLastIndex(skin => skin.skinTag == skinTag);

    public SkinTag? GetSkinTagByIndex(int index) => skins.ElementAtOrDefault(index)?.skinTag;

    public Sprite?[] GetSprites(SkinTag skinTag) => GetSkin(skinTag)?.sprites ?? [];

    public Sprite? GetIcon(SkinTag skinTag) => skins.Find(skin => skin.skinTag == skinTag)?.previewIcon;

    /// <summary>Finds the skins that another app of the family gives.</summary>
    /// <param name="id">The app's identifier.</param>
    public SkinData[] GetSkinDataByGameBundleID(string id)
    {
        SkinData[] found = [.. skins.Where(skin => skin.gameBundleID == id).Distinct()];
        bool isGiftExpected = id != "" && !id.Contains("home"); // the game at home gives no skins to others
        if (found.Length == 0 && isGiftExpected)
            Debug.LogWarning($"Skin not found in the SkinsManagerData with the game bundle id of <b>{id}</b>!", this);
        return found;
    }

    public SkinsNotificationButtonInfo GetSkinsNotificationButtonInfo() =>
        new(button, menuButton, skinsAreHiddenSprite, skinsAreVisibleSprite, buttonSound, notificationSprite);
}
