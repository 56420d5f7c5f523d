namespace Framework.UI;

/// <summary>The pictures in which an app dresses the popups that the whole family shares.</summary>
public class UITextureSelector : DataAsset
{
    public UIPopupTextureSelector PopupTextures = new();
}

public class UIPopupTextureSelector
{
    public UITexture? Background, ButtonOk, ButtonCancel;
}

public class UITexture
{
    public Sprite? Sprite;
    public Vector3 Position;
}
