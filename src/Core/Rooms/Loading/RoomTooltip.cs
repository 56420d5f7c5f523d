namespace Framework.Core;

/// <summary>
/// The pictures that the loading screen can show on the way to one room. They are in memory only while that screen is open.
/// </summary>
[Saved]
public class RoomTooltip
{
    public const string TOOLTIP_FOLDER_NAME_IN_RESOURCES = "Tooltips";
    public const string TOOLTIP_EXTENSION = ".png";

    public ObjectPath[] spriteResources = []; // the room's own pictures, as "Resources/Tooltips/….png"
    public bool showRandomTooltips = true; // false: the pictures are shown in turn
    public int currentIndex; // of the next picture in turn

    private Randomizer? _randomizer; // chooses each picture once before it repeats any
    private Sprite[] _sharedSprites = []; // suit every room, and are always in memory
    private Texture2D[] _ownPictures = []; // the room's own pictures; empty while they aren't loaded
    private Sprite[] _allSprites = []; // the room's own pictures, and then the shared ones; empty while they aren't loaded

    /// <summary>Makes an asset of a drawing. Content keeps the asset in a static field, and hands it to <see cref="Of"/>.</summary>
    public static Asset<Texture2D> Define(Picture drawing) => new($"{TOOLTIP_FOLDER_NAME_IN_RESOURCES}/{drawing.Path}", () =>
        Texture2D.FromSource(drawing.Path, drawing.Value.Texture.Width, drawing.Value.Texture.Height, drawing.Pixels));

    /// <summary>Creates the tooltips of a room.</summary>
    /// <param name="pictures">Made by <see cref="Define"/>.</param>
    public static RoomTooltip Of(params IEnumerable<Asset<Texture2D>> pictures) => new()
    {
        spriteResources = [.. pictures.Select(picture => new ObjectPath($"Resources/{picture.Path}{TOOLTIP_EXTENSION}"))],
    };

    /// <summary>Chooses the next picture, and loads all of them before if need be. Returns null if the room has none.</summary>
    public Sprite? GetNextTooltip()
    {
        if (_allSprites.Length == 0) LoadAllSprites();
        if (_allSprites.Length == 0) return null;
        if (showRandomTooltips) return GetRandomTooltip();

        Sprite next = GetTooltip();
        currentIndex = (currentIndex + 1) % _allSprites.Length;
        return next;
    }

    /// <summary>
    /// Chooses a picture at random. Every one is chosen once before any is chosen again. The pictures must be loaded.
    /// </summary>
    public Sprite GetRandomTooltip()
    {
        if (_randomizer?.Maximum != _allSprites.Length - 1) _randomizer = new Randomizer(0, _allSprites.Length - 1);
        if (_randomizer.NumbersLeft == 0) _randomizer.Reset();
        return _allSprites[_randomizer.GetRandom()];
    }

    /// <summary>Returns the picture whose turn it is. The pictures must be loaded.</summary>
    public Sprite GetTooltip() => _allSprites[currentIndex % _allSprites.Length];

    /// <summary>
    /// Adds a picture that suits every room, unless it was added before. It can be chosen after the next load and, in spite of this name,
    /// stays until the game ends.
    /// </summary>
    public void AddTemporaryTooltip(Sprite sprite)
    {
        if (sprite != null && !_sharedSprites.Contains(sprite)) _sharedSprites = _sharedSprites.Add(sprite);
    }

    public void LoadAllSprites()
    {
        _ownPictures = [.. spriteResources.Select(LoadPicture).OfType<Texture2D>()];
        _allSprites = [.. _ownPictures.Select(SpriteOf), .. _sharedSprites];
    }

    /// <summary>Lets go of the room's own pictures.</summary>
    public void UnloadAllSprites()
    {
        foreach (Texture2D picture in _ownPictures) Resources.Release(picture);
        _ownPictures = [];
        _allSprites = [];
    }

    private static Sprite SpriteOf(Texture2D picture) =>
        Sprite.Create(picture, new Rect(0, 0, picture.Width, picture.Height), Vector2.Zero);

    // A room names the file "Resources/Tooltips/bath/duck.png", and the asset for it is "Tooltips/bath/duck". The game finds only assets
    // that are in static fields.
    private static Texture2D? LoadPicture(ObjectPath resource)
    {
        int folder = resource.Path.IndexOf(TOOLTIP_FOLDER_NAME_IN_RESOURCES, StringComparison.Ordinal);
        Texture2D? picture = Resources.Load<Texture2D>(resource.Path[Math.Max(folder, 0)..].Replace(TOOLTIP_EXTENSION, ""));
        if (picture == null) Debug.LogError($"There is no tooltip picture '{resource.Path}'. Keep it in a static field.");
        return picture;
    }
}
