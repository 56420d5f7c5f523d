namespace Framework.Core;

/// <summary>The pictures that the loading screen shows on the way to a room. They take memory only while it is up.</summary>
[Saved]
public class RoomTooltip
{
    public const string TOOLTIP_FOLDER_NAME_IN_RESOURCES = "Tooltips";
    public const string TOOLTIP_EXTENSION = ".png";

    public ObjectPath[] spriteResources = [];
    public bool showRandomTooltips = true; // else in turn
    public int currentIndex;

    private Randomizer? _randomizer;
    private Sprite[] _temporarySprites = [];
    private Texture2D[] _loadedSpriteAssets = [];
    private Sprite[] _allSprites = [];

    /// <summary>
    /// Defines a drawing as a tooltip picture, for a static field of the content and then for <see cref="Of"/>.
    /// </summary>
    public static Asset<Texture2D> Define(Picture drawing) => new($"{TOOLTIP_FOLDER_NAME_IN_RESOURCES}/{drawing.Path}", () =>
        Texture2D.FromSource(drawing.Path, drawing.Value.Texture.Width, drawing.Value.Texture.Height, drawing.Pixels));

    public static RoomTooltip Of(params IEnumerable<Asset<Texture2D>> pictures) => new()
    {
        spriteResources = [.. pictures.Select(picture => new ObjectPath($"Resources/{picture.Path}{TOOLTIP_EXTENSION}"))],
    };

    /// <summary>None if the room has no picture to show.</summary>
    public Sprite? GetNextTooltip()
    {
        if (_allSprites.Length == 0) LoadAllSprites();
        if (_allSprites.Length == 0) return null;
        if (showRandomTooltips) return GetRandomTooltip();

        Sprite next = GetTooltip();
        currentIndex = (currentIndex + 1) % _allSprites.Length;
        return next;
    }

    /// <summary>Shows every picture once before it shows any again.</summary>
    public Sprite GetRandomTooltip()
    {
        if (_randomizer?.Maximum != _allSprites.Length - 1) _randomizer = new Randomizer(0, _allSprites.Length - 1);
        if (_randomizer.NumbersLeft == 0) _randomizer.Reset();
        return _allSprites[_randomizer.GetRandom()];
    }

    public Sprite GetTooltip() => _allSprites[currentIndex % _allSprites.Length];

    /// <summary>Adds a picture that comes after the room's own, unless it is among them already.</summary>
    public void AddTemporaryTooltip(Sprite sprite)
    {
        if (sprite != null && !_temporarySprites.Contains(sprite)) _temporarySprites = _temporarySprites.Add(sprite);
    }

    public void LoadAllSprites()
    {
        _loadedSpriteAssets = [.. spriteResources.Select(LoadPicture).OfType<Texture2D>()];
        _allSprites = [.. _loadedSpriteAssets.Select(WholeOf), .. _temporarySprites];
    }

    public void UnloadAllSprites()
    {
        foreach (Texture2D picture in _loadedSpriteAssets) Resources.Release(picture);
        _loadedSpriteAssets = [];
        _allSprites = [];
    }

    private static Sprite WholeOf(Texture2D picture) =>
        Sprite.Create(picture, new Rect(0, 0, picture.Width, picture.Height), Vector2.Zero);

    private static Texture2D? LoadPicture(ObjectPath resource)
    {
        int folder = resource.Path.IndexOf(TOOLTIP_FOLDER_NAME_IN_RESOURCES, StringComparison.Ordinal);
        Texture2D? picture = Resources.Load<Texture2D>(resource.Path[Math.Max(folder, 0)..].Replace(TOOLTIP_EXTENSION, ""));
        if (picture == null) Debug.LogError($"There is no tooltip picture '{resource.Path}'. Keep it in a static field.");
        return picture;
    }
}
