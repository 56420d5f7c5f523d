namespace Framework.Core;

/// <summary>The catalogue of skins, and the looks of the skins button.</summary>
public class SkinsManagerData : DataAsset
{
    public Button? button;
    public Button? menuButton; // a template, whose first child is the badge
    public Sprite? skinsAreHiddenSprite;
    public Sprite? skinsAreVisibleSprite;
    public AudioClip? buttonSound;
    public Sprite? notificationSprite;
    public List<SkinData> skins = [];

    /// <summary>The first of that name; none, and a warning, if there is no such.</summary>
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

    public SkinData[] GetSkinDataByGameBundleID(string id)
    {
        SkinData[] found = [.. skins.Where(skin => skin.gameBundleID == id).Distinct()];
        if (found.Length == 0 && id != "" && !id.Contains("home"))
            Debug.LogWarning($"Skin not found in the SkinsManagerData with the game bundle id of <b>{id}</b>!", this);
        return found;
    }

    public SkinsNotificationButtonInfo GetSkinsNotificationButtonInfo() =>
        new(button, menuButton, skinsAreHiddenSprite, skinsAreVisibleSprite, buttonSound, notificationSprite);
}
