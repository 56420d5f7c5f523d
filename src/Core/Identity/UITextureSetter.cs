namespace Framework.UI;

/// <summary>Gives the bare images of the service popups this app's background and buttons.</summary>
public class UITextureSetter : Behaviour
{
    public UIPopup[] Popups = [];

    private GameInformations? _gameInformations;

    protected override void Start()
    {
        _gameInformations = GameInformations.Instance;
        if (Popups.Length > 0) SetupUI();
    }

    /// <summary>Works once a run: afterwards the pictures are released.</summary>
    public void SetupUI()
    {
        if (_gameInformations?.UITextures?.PopupTextures is not { } textures) return;
        UITexture?[] inOrder = [textures.Background, textures.ButtonOk, textures.ButtonCancel];
        foreach (UIPopup popup in Popups)
        {
            // The first image is the popup's own, which dims the screen.
            IEnumerable<Image> bare = popup.GetComponentsBelow<Image>().Skip(1).Where(image => image.Sprite == null);
            foreach ((Image image, UITexture? texture) in bare.Zip(inOrder))
            {
                if (texture is null) continue;
                image.Sprite = texture.Sprite;
                image.Color = Color.White;
                image.SetNativeSize();
            }
        }
        _gameInformations.ReleaseTextures();
    }
}
