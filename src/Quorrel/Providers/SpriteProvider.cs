namespace Quorrel;

/// <summary>Finds saved sprites again, or creates new ones that look the same.</summary>
/// <remarks>
/// A saved sprite may be one of this game, which is called its own here, or one of another game of the family. So there is a copy of each
/// saved picture in the asset file that all games share.
/// <para>
/// A sprite that is an asset always shows its whole texture. So the rectangle in its header is that of the whole picture. The pivot, which
/// is saved as a fraction of the picture, is the same fraction of the rectangle.
/// </para>
/// <para>
/// The provider mostly prefers the game's own sprite to the copy. But while a room loads, the copies of small pictures are drawn together
/// onto atlas pages, so that fewer textures are in use. The provider remembers which picture each sprite on such a page came from, because
/// the next save has to refer to this picture and not to the page.
/// </para>
/// </remarks>
public sealed class SpriteProvider : AssetProvider
{
    private const int MAX_SIDE_ON_ATLAS = 512; // pixels; larger pictures keep a texture of their own

    private static readonly InstanceToOriginalDataMap _originsOfAtlasSprites = new(64); // by the identifiers of the sprites

    public SpriteProvider() : base(order: 10, typeof(Sprite)) => UniqueInstance = this;

    /// <summary>The only instance. It exists once the registry of saved types is complete.</summary>
    public static SpriteProvider UniqueInstance { get; private set; } = null!;

    /// <summary>Draws the small pictures onto its pages. A room sets this while it loads.</summary>
    public AtlassBuilder? AtlassBuilder { get; set; }

    [WhenGameEnds]
    public static void ResetCache() => _originsOfAtlasSprites.Clear();

    /// <summary>Forgets the pictures of those sprites on atlas pages that no longer exist.</summary>
    public static void CleanUnusedCacheEntries()
    {
        _originsOfAtlasSprites.RemoveItems((_, origin) => !ObjectExtensionsUtil.IsObjectAlive(origin.SpriteInstanceId));
        Debug.LogFormat("New count {0}", _originsOfAtlasSprites.Count);
    }

    protected override void WriteHeader(Object obj, int runtimeIdentifier, SerializationTree tree)
    {
        if (DescribePicture((Sprite)obj, runtimeIdentifier, tree.GetAssetDatabase()) is { } header) header.Write(tree.writer);
        else tree.writer.WriteInt(SpriteHeader.UNKNOWN_TEXTURE);
    }

    protected override Object? FindAsset(DeserializationTree tree, int runtimeIdentifier)
    {
        RuntimeAssetDatabase database = tree.AssetDatabase;
        if (database.GetCachedAsset(runtimeIdentifier, out Object? cached)) return cached;
        if (SpriteHeader.Read(tree.reader) is not { } header) return FindOwn(database, runtimeIdentifier); // there is no copy either

        Sprite? sprite;
        if (!header.IsBig && AtlassBuilder is { } atlas) sprite = FindSmall(header, runtimeIdentifier, database, atlas);
        else sprite = FindOwn(database, runtimeIdentifier) ?? CreateFromCopy(header, database);
        if (sprite is not null) database.SetCachedAsset(runtimeIdentifier, sprite.InstanceId);
        return sprite;
    }

    /// <summary>
    /// Returns a sprite of a small picture: on an atlas page if possible, and otherwise the game's own or one of the copy.
    /// </summary>
    private static Sprite? FindSmall(SpriteHeader header, int identifier, RuntimeAssetDatabase database, AtlassBuilder atlas)
    {
        Object? copy = database.ReadDiskAsset(header.TextureIdentifier); // only needed until it is drawn onto the page
        try
        {
            if (copy is not Texture2D texture) return FindOwn(database, identifier);
            if (atlas.CanHold(texture)) return CreateOnAtlas(texture, header, identifier, atlas);

            // The file keeps the first copy that it gets of a picture. So the copy is too large for a page if a later version of the game
            // has made the picture smaller.
            return FindOwn(database, identifier) ?? CreateFromLargerCopy(header, database);
        }
        finally
        {
            Object.DestroyNow(copy);
        }
    }

    /// <summary>
    /// Describes the picture that a sprite shows. For a sprite on an atlas page, this is the picture that was drawn onto the page.
    /// </summary>
    /// <param name="identifier">The identifier of the sprite in save files.</param>
    /// <returns>Null if the picture is no asset, but was made while the game ran.</returns>
    private static SpriteHeader? DescribePicture(Sprite sprite, int identifier, RuntimeAssetDatabase database) =>
        _originsOfAtlasSprites.TryGetValue(identifier, out OriginalData? origin)
            ? DescribeOrigin(sprite, origin)
            : DescribeTexture(sprite, database);

    private static SpriteHeader DescribeOrigin(Sprite spriteOnPage, OriginalData origin)
    {
        var size = new Vector2(origin.Rect.Width, origin.Rect.Height);
        return Describe(spriteOnPage, origin.TextureIdentifier, origin.IsBig, origin.Rect, size);
    }

    private static SpriteHeader? DescribeTexture(Sprite sprite, RuntimeAssetDatabase database)
    {
        Texture2D texture = sprite.Texture;
        if (!database.TryGetIdentifier(texture.InstanceId, out int textureIdentifier)) return null;
        bool isBig = Math.Max(texture.Width, texture.Height) > MAX_SIDE_ON_ATLAS;
        return Describe(sprite, textureIdentifier, isBig, sprite.Rect, size: new Vector2(texture.Width, texture.Height));
    }

    /// <param name="size">The size of the whole picture. The save format has the pivot as fractions of this.</param>
    private static SpriteHeader Describe(Sprite sprite, int textureIdentifier, bool isBig, Rect rect, Vector2 size) =>
        new(textureIdentifier, sprite.Name, isBig, sprite.PixelsPerUnit, sprite.Border, rect, Pivot: sprite.Pivot / size);

    /// <summary>Returns the game's own sprite, or null if the game doesn't have it.</summary>
    private static Sprite? FindOwn(RuntimeAssetDatabase database, int identifier) => database.GetLocalAsset(identifier) as Sprite;

    /// <summary>Creates a sprite that shows the copy of its picture in the asset file. Returns null if there is no copy.</summary>
    private static Sprite? CreateFromCopy(SpriteHeader header, RuntimeAssetDatabase database)
    {
        // The texture of the copy stays in use, and is shared by all sprites of this picture.
        if (database.GetCachedDiskAsset(header.TextureIdentifier) is not Texture2D texture) return null;
        var sprite = Sprite.Create(texture, header.Rect, header.Pivot, header.PixelsPerUnit, header.Border);
        sprite.Name = header.Name;
        return sprite;
    }

    /// <summary>Creates a sprite of the whole copy, and shows it at the size that the header says.</summary>
    private static Sprite? CreateFromLargerCopy(SpriteHeader header, RuntimeAssetDatabase database)
    {
        if (database.GetCachedDiskAsset(header.TextureIdentifier) is not Texture2D texture) return null;
        float scale = header.Rect.Width > 0 ? texture.Width / header.Rect.Width : 1;
        SpriteHeader headerOfCopy = header with
        {
            Rect = new Rect(0, 0, texture.Width, texture.Height),
            PixelsPerUnit = header.PixelsPerUnit * scale,
            Border = header.Border * scale,
        };
        return CreateFromCopy(headerOfCopy, database);
    }

    /// <summary>Draws a texture onto an atlas page, creates a sprite there, and remembers which picture that shows.</summary>
    private static Sprite CreateOnAtlas(Texture2D texture, SpriteHeader header, int identifier, AtlassBuilder atlas)
    {
        Sprite sprite = atlas.CreateSprite(texture, header.Name, header.Pivot.X, header.Pivot.Y, header.PixelsPerUnit, header.Border);
        var origin = new OriginalData(sprite.InstanceId, header.TextureIdentifier, header.IsBig, header.Rect);
        _originsOfAtlasSprites.Set(identifier, origin);
        return sprite;
    }

    /// <summary>Which picture a sprite on an atlas page shows. This is taken from the record with which the sprite was loaded.</summary>
    /// <param name="SpriteInstanceId">By which the engine knows the sprite in this run.</param>
    /// <param name="TextureIdentifier">By which save files know the picture.</param>
    /// <param name="Rect">The part of the picture that the sprite shows, in pixels.</param>
    public sealed record OriginalData(int SpriteInstanceId, int TextureIdentifier, bool IsBig, Rect Rect);
}
