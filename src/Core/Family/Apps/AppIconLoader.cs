namespace Framework.Core;

/// <summary>Fetches the icons of the family's apps from the file host, one at a time.</summary>
public sealed class AppIconLoader
{
    private const string ICON = "game_icon";

    private readonly AppManager? _appManager = ManagerRunner.Find<AppManager>();
    private readonly IFileClient? _fileClient;
    private CancellationTokenSource? _tokenSource;

    public AppIconLoader() => _fileClient = _appManager?.FileClient;

    /// <summary>
    /// The app's icon, named after its id. None, and not a word about it, if it can't be had or another was asked for meanwhile.
    /// </summary>
    /// <param name="iconProperty">By default all of the picture, a unit for each pixel.</param>
    public async Task<Sprite?> LoadIconAsync(int gameId, AppStatusController.IconProperty? iconProperty = null)
    {
        if (_appManager?.FindAppById(gameId) is not { } game) return null;
        Cancel();
        CancellationToken cancellation = (_tokenSource = new CancellationTokenSource()).Token;
        if (!game.TryGetProperty(ICON, out TextureAssetDynamicProperty? icon))
        {
            Debug.LogWarning($"{GetType().Name} Could not find `{ICON}` property!");
            return null;
        }

        if (_fileClient is null || string.IsNullOrEmpty(icon.Value)) return null; // as all are in the built-in list
        try
        {
            Texture2D? texture = await _fileClient.CreateTextureFromKeyAsync(icon.Value, nonReadable: true, cancellation);
            return texture is null ? null : MakeIcon(texture, gameId, iconProperty);
        }
        catch (Exception)
        {
            return null; // whoever shows the icon has another picture for this
        }
    }

    public void Cancel()
    {
        _tokenSource?.Cancel();
        _tokenSource = null;
    }

    private static Sprite MakeIcon(Texture2D texture, int gameId, AppStatusController.IconProperty? cut)
    {
        Sprite icon = cut is null
            ? Sprite.Create(texture, new Rect(0, 0, texture.Width, texture.Height), Vector2.Zero, pixelsPerUnit: 1)
            : Sprite.Create(texture, new Rect(0, 0, cut.Width, cut.Height), cut.Anchor, cut.PixelsPerUnit);
        icon.Name = gameId.ToString(System.Globalization.CultureInfo.InvariantCulture);
        return icon;
    }
}
