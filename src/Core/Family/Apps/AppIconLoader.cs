namespace Framework.Core;

/// <summary>Loads the icons of the family's games from the web host. Each loader loads one icon at a time.</summary>
public sealed class AppIconLoader
{
    private const string ICON_PROPERTY = "game_icon"; // holds the key of the icon's file on the host

    private readonly AppManager? _appManager = ManagerRunner.Find<AppManager>();
    private readonly IFileClient? _fileClient;
    private CancellationTokenSource? _tokenSource; // cancels the last request

    public AppIconLoader() => _fileClient = _appManager?.FileClient;

    /// <summary>Loads the icon of a game, and names it after the game's id. This cancels the last request.</summary>
    /// <param name="iconProperty">Which part of the picture becomes the icon. If null, it is the whole picture.</param>
    /// <returns>Null if the icon can't be loaded, or if another one was requested in the meantime.</returns>
    public async Task<Sprite?> LoadIconAsync(int gameId, AppStatusController.IconProperty? iconProperty = null)
    {
        if (_appManager?.FindAppById(gameId) is not { } game) return null;
        Cancel();
        _tokenSource = new CancellationTokenSource();
        CancellationToken cancellation = _tokenSource.Token;
        if (!game.TryGetProperty(ICON_PROPERTY, out TextureAssetDynamicProperty? icon))
        {
            Debug.LogWarning($"{GetType().Name} Could not find `{ICON_PROPERTY}` property!");
            return null;
        }

        string? key = icon.Value;
        if (_fileClient is null || string.IsNullOrEmpty(key)) return null; // games of the built-in list have no icon on the host
        try
        {
            Texture2D? texture = await _fileClient.CreateTextureFromKeyAsync(key, nonReadable: true, cancellation);
            return texture is null ? null : CreateIcon(texture, gameId, iconProperty);
        }
        catch (Exception)
        {
            return null; // this is no fault, because each caller has a built-in picture to show instead
        }
    }

    /// <summary>Cancels the last request, which then returns null.</summary>
    public void Cancel()
    {
        _tokenSource?.Cancel();
        _tokenSource = null;
    }

    private static Sprite CreateIcon(Texture2D texture, int gameId, AppStatusController.IconProperty? part)
    {
        Sprite icon = part is null
            ? Sprite.Create(texture, new Rect(0, 0, texture.Width, texture.Height), Vector2.Zero, pixelsPerUnit: 1)
            : Sprite.Create(texture, new Rect(0, 0, part.Width, part.Height), part.Anchor, part.PixelsPerUnit);
        icon.Name = gameId.ToString(System.Globalization.CultureInfo.InvariantCulture);
        return icon;
    }
}
