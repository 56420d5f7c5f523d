namespace Framework.Core;

/// <summary>One game's page, with a button that leads to it.</summary>
public class CarouselScreenElement : Behaviour
{
    [Saved] private Button _button = null!;
    [Saved] private RawImage _rawImage = null!;
    [Saved] private AspectFitter _ratioFitter = null!;
    [Saved] private string _abTextureProperty = "carousel_banner";

    private Texture2D? _texture;
    private CancellationTokenSource? _tokenSource;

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
        _tokenSource?.Cancel();
        _button.OrNone()?.Clicked.RemoveListener(Click);
        DestroyNow(_texture);
    }

    public void Setup(IFileClient fileClient, ResolvedGameInfo game) => SetupAsync(fileClient, game).Forget();

    public Customizer GetCusomizer(GameInfo game) => Customizer.Of("carouselscreenelement", game, _abTextureProperty);

    private async Task SetupAsync(IFileClient fileClient, ResolvedGameInfo game)
    {
        GameObject.Name = game.Info.BundleIdentifier ?? "";
        TargetGame = game;
        _tokenSource?.Cancel();
        CancellationToken cancellation = (_tokenSource = new CancellationTokenSource()).Token;
        if (!game.Info.TryGetAbTexture(_abTextureProperty, out string? key, out _, out _))
        {
            Debug.LogWarning($"Game {game.Info.PublicName} have no {_abTextureProperty}");
            return;
        }
        try
        {
            Texture2D? texture = await fileClient.CreateTextureFromKeyAsync(key!, nonReadable: true, cancellation);
            if (texture == null)
            {
                Debug.LogError($"Failed to load {key}!");
                return;
            }
            _rawImage.Texture = _texture = texture;
            _ratioFitter.AspectRatio = (float)texture.Width / texture.Height;
        }
        catch (Exception end) when (end is OperationCanceledException or InternetNotReachableException)
        {
            // The page stays empty.
        }
    }

    private void Click() => DownloadClicked?.Invoke(this, GetCusomizer(TargetGame.Info));
}
