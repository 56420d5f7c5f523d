namespace Framework.UI;

/// <summary>
/// The pictures that a game of the family gives to the popups for grown-ups. All games have the same popups, but each has its own look.
/// </summary>
public class UITextureSelector : DataAsset
{
    public UIPopupTextureSelector PopupTextures = new();
}

/// <summary>The background and the two buttons of a popup.</summary>
public class UIPopupTextureSelector
{
    public UITexture? Background;
    public UITexture? ButtonOk;
    public UITexture? ButtonCancel;
}

/// <summary>One picture of a popup.</summary>
public class UITexture
{
    public Sprite? Sprite;
    public Vector3 Position; // not used, because each popup places its images itself
}
