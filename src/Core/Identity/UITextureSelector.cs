namespace Framework.UI;

/// <summary>The pictures in which an app dresses the popups that the whole family shares.</summary>
public class UITextureSelector : DataAsset
{
    public UIPopupTextureSelector PopupTextures = new();
}

/// <summary>A popup's background and its two buttons.</summary>
public class UIPopupTextureSelector
{
    public UITexture? Background;
    public UITexture? ButtonOk;
    public UITexture? ButtonCancel;
}

/// <summary>One picture of a popup, and its place.</summary>
public class UITexture
{
    public Sprite? Sprite;
    public Vector3 Position;
}
