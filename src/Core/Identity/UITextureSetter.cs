namespace Framework.UI;

/// <summary>Gives the popups for grown-ups the background and the buttons of this game of the family.</summary>
public class UITextureSetter : Behaviour
{
    public UIPopup[] Popups = [];

    private GameInformations? _gameInformations;

    protected override void Start()
    {
        _gameInformations = GameInformations.Instance;
        if (Popups.Length > 0) SetupUI();
    }

    /// <summary>Works only once, because the pictures are released afterwards.</summary>
    public void SetupUI()
    {
        if (_gameInformations?.UITextures?.PopupTextures is not { } textures) return;
        foreach (UIPopup popup in Popups) Dress(popup, textures);
        _gameInformations.ReleaseTextures();
    }

    /// <summary>Gives a picture to each image of a popup that has none yet. They come in this order: background, OK, cancel.</summary>
    private static void Dress(UIPopup popup, UIPopupTextureSelector textures)
    {
        UITexture?[] inOrder = [textures.Background, textures.ButtonOk, textures.ButtonCancel];

        // The first image is on the popup itself. It darkens the screen, and needs no picture.
        IEnumerable<Image> bare = popup.GetComponentsBelow<Image>().Skip(1).Where(image => image.Sprite == null);
        foreach ((Image image, UITexture? texture) in bare.Zip(inOrder))
        {
            if (texture is null) continue;
            image.Sprite = texture.Sprite;
            image.Color = Color.White;
            image.SetNativeSize();
        }
    }
}
