namespace Framework.UI;

/// <summary>
/// Gives the popups for grown-ups the look of this game. All games of the family have the same popups, but each has its own pictures for
/// the background and the buttons.
/// </summary>
public class UITextureSetter : Behaviour
{
    public UIPopup[] Popups = [];

    private GameInformations? _gameInformations;

    protected override void Start()
    {
        _gameInformations = GameInformations.Instance;
        if (Popups.Length > 0) SetupUI();
    }

    /// <summary>Gives all popups their pictures. A second call does nothing, because the pictures are released afterwards.</summary>
    public void SetupUI()
    {
        if (_gameInformations?.UITextures?.PopupTextures is not { } textures) return;
        foreach (UIPopup popup in Popups) Dress(popup, textures);
        _gameInformations.ReleaseTextures();
    }

    /// <summary>
    /// Gives a picture to each image of a popup that has none yet. The images must stand in this order below the popup: background, OK,
    /// cancel.
    /// </summary>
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
