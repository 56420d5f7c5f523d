namespace Framework.Core;

/// <summary>A page of a <see cref="CarouselScreen"/>: a large picture of one game, and a button that leads to the game.</summary>
public class CarouselScreenElement : Behaviour
{
    private const string NAME_IN_REPORTS = "carouselscreenelement";

    [Saved] private Button _button = null!;
    [Saved] private RawImage _rawImage = null!;
    [Saved] private AspectFitter _ratioFitter = null!; // gives the image the proportions of its picture
    [Saved] private string _abTextureProperty = "carousel_banner"; // the picture's key in the game's description

    private Texture2D? _texture; // the picture, which this page has to destroy
    private CancellationTokenSource? _loading;

    /// <summary>The button that leads to the game is tapped.</summary>
    public event Action<CarouselScreenElement, Customizer>? DownloadClicked;

    public ResolvedGameInfo TargetGame { get; private set; }

    public void SetParts(Button download, RawImage picture, AspectFitter shape)
    {
        _button = download;
        _rawImage = picture;
        _ratioFitter = shape;
    }

    protected override void Start() => _button.Clicked.AddListener(Click);

    protected override void WhenDestroyed()
    {
        _loading?.Cancel();
        _button.OrNone()?.Clicked.RemoveListener(Click);
        DestroyNow(_texture);
    }

    /// <summary>Shows a game. Its picture appears when it is loaded. Call this once for each page.</summary>
    public void Setup(IFileClient fileClient, ResolvedGameInfo game) => SetupAsync(fileClient, game).Forget();

    /// <summary>Describes for reports where the game is shown, and which version of its picture.</summary>
    public Customizer GetCusomizer(GameInfo game) => Customizer.Of(NAME_IN_REPORTS, game, _abTextureProperty);

    private async Task SetupAsync(IFileClient fileClient, ResolvedGameInfo game)
    {
        GameObject.Name = game.Info.BundleIdentifier ?? "";
        TargetGame = game;
        _loading?.Cancel();
        _loading = new CancellationTokenSource();
        CancellationToken cancellation = _loading.Token;
        if (!game.Info.TryGetAbTexture(_abTextureProperty, out string? pictureKey, out _, out _))
        {
            Debug.LogWarning($"Game {game.Info.PublicName} have no {_abTextureProperty}");
            return;
        }
        try
        {
            Texture2D? texture = await fileClient.CreateTextureFromKeyAsync(pictureKey!, nonReadable: true, cancellation);
            if (texture == null)
            {
                Debug.LogError($"Failed to load {pictureKey}!");
                return;
            }
            _texture = texture;
            _rawImage.Texture = texture;
            _ratioFitter.AspectRatio = (float)texture.Width / texture.Height;
        }
        catch (Exception end) when (end is OperationCanceledException or InternetNotReachableException)
        {
            // The page stays without a picture.
        }
    }

    private void Click() => DownloadClicked?.Invoke(this, GetCusomizer(TargetGame.Info));
}
