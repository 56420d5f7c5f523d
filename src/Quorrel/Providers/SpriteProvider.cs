namespace Quorrel;

/// <summary>A sprite comes back as the app's own, or is cut anew from its texture's copy in the shared file.</summary>
public sealed class SpriteProvider : AssetProvider
{
    private const int LARGEST_PACKED_SIDE = 512;

    private static readonly InstanceToOriginalDataMap _uniqueIdentifierToAtlassSprite = new(64);

    public SpriteProvider() : base(order: 10, typeof(Sprite)) => UniqueInstance = this;

    /// <summary>The registry's instance, once the registry is complete.</summary>
    public static SpriteProvider UniqueInstance { get; private set; } = null!;

    /// <summary>Set while a room loads: small textures are then packed into its pages.</summary>
    public AtlassBuilder? AtlassBuilder { get; set; }

    [WhenGameEnds]
    public static void ResetCache() => _uniqueIdentifierToAtlassSprite.Clear();

    /// <summary>Forgets where the atlas sprites came from that no longer exist.</summary>
    public static void CleanUnusedCacheEntries()
    {
        _uniqueIdentifierToAtlassSprite.RemoveItems((_, origin) => !ObjectExtensionsUtil.IsObjectAlive(origin.SpriteInstanceId));
        Debug.LogFormat("New count {0}", _uniqueIdentifierToAtlassSprite.Count);
    }

    protected override void WriteHeader(Object obj, int runtimeIdentifier, SerializationTree tree)
    {
        var sprite = (Sprite)obj;
        Texture2D texture = sprite.Texture;
        if (_uniqueIdentifierToAtlassSprite.TryGetValue(runtimeIdentifier, out OriginalData? origin))
        {
            Write(origin.TextureIdentifier, origin.IsBig, origin.Rect, new Vector2(origin.Rect.Width, origin.Rect.Height));
        }
        else if (tree.GetAssetDatabase().TryGetIdentifier(texture.InstanceId, out int textureIdentifier))
        {
            bool isBig = Math.Max(texture.Width, texture.Height) > LARGEST_PACKED_SIDE;
            Write(textureIdentifier, isBig, sprite.Rect, new Vector2(texture.Width, texture.Height));
        }
        else
        {
            tree.writer.WriteInt(SpriteHeader.UNKNOWN_TEXTURE);
        }

        void Write(int identifier, bool isBig, Rect rect, Vector2 size) =>
            new SpriteHeader(identifier, sprite.Name, isBig, sprite.PixelsPerUnit, sprite.Border, rect, sprite.Pivot / size)
                .Write(tree.writer);
    }

    protected override Object? Find(DeserializationTree tree, int runtimeIdentifier)
    {
        RuntimeAssetDatabase database = tree.AssetDatabase;
        if (database.GetCachedAsset(runtimeIdentifier, out Object? cached)) return cached;
        if (SpriteHeader.Read(tree.reader) is not { } header) return Local();

        Sprite? sprite = header.IsBig || AtlassBuilder is null
            ? Local() ?? Cut(header, database)
            : Pack(header, runtimeIdentifier, database, AtlassBuilder) ?? Local();
        if (sprite is not null) database.SetCachedAsset(runtimeIdentifier, sprite.InstanceId);
        return sprite;

        Sprite? Local() => database.GetLocalAsset(runtimeIdentifier) as Sprite;
    }

    private static Sprite? Cut(SpriteHeader header, RuntimeAssetDatabase database)
    {
        if (database.GetCachedDiskAsset(header.TextureIdentifier) is not Texture2D texture) return null;
        var sprite = Sprite.Create(texture, header.Rect, header.Pivot, header.PixelsPerUnit, header.Border);
        sprite.Name = header.Name;
        return sprite;
    }

    // The file keeps the copy that it got first, and an update may have made the picture smaller since.
    private static Sprite? Shrink(SpriteHeader header, RuntimeAssetDatabase database)
    {
        if (database.GetCachedDiskAsset(header.TextureIdentifier) is not Texture2D texture) return null;
        float scale = header.Rect.Width > 0 ? texture.Width / header.Rect.Width : 1;
        SpriteHeader old = header with
        {
            Rect = new Rect(0, 0, texture.Width, texture.Height),
            PixelsPerUnit = header.PixelsPerUnit * scale,
            Border = header.Border * scale,
        };
        return Cut(old, database);
    }

    private static Sprite? Pack(SpriteHeader header, int identifier, RuntimeAssetDatabase database, AtlassBuilder atlas)
    {
        Object? decoded = database.ReadDiskAsset(header.TextureIdentifier);
        try
        {
            if (decoded is not Texture2D texture) return null;
            if (!atlas.CanHold(texture)) return database.GetLocalAsset(identifier) as Sprite ?? Shrink(header, database);
            Sprite sprite =
                atlas.CreateSprite(texture, header.Name, header.Pivot.X, header.Pivot.Y, header.PixelsPerUnit, header.Border);
            var origin = new OriginalData(sprite.InstanceId, header.TextureIdentifier, header.IsBig, header.Rect);
            _uniqueIdentifierToAtlassSprite.Set(identifier, origin);
            return sprite;
        }
        finally
        {
            Object.DestroyNow(decoded);
        }
    }

    /// <summary>What the record of a sprite on an atlas page said, so that saving it again says the same.</summary>
    public sealed record OriginalData(int SpriteInstanceId, int TextureIdentifier, bool IsBig, Rect Rect);
}
