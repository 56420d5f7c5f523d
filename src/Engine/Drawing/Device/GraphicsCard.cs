namespace Engine;

/// <summary>The game's graphics device, if it has one, and the textures that lie on it.</summary>
internal static class GraphicsCard
{
    private static readonly HashSet<CardTexture> _textures = [];

    // Textures of a single pixel each, which stand in where there is no other one.
    private static int _white;
    private static int _clear;

    /// <summary>Null where the game runs without a window.</summary>
    public static IGraphicsDevice? Device { get; private set; }

    /// <inheritdoc cref="IGraphicsDevice.TextureSlots"/>
    public static int TextureSlots { get; private set; } = 1;

    public static void Attach(IGraphicsDevice? device)
    {
        Device = device;
        if (device is null) return;
        TextureSlots = device.TextureSlots;
        _white = device.CreateTexture(1, 1, mipCount: 1, [new ByteColor(255, 255, 255, 255)]);
        _clear = device.CreateTexture(1, 1, mipCount: 1, [default]);
    }

    /// <summary>
    /// Returns the number by which the device knows a texture. Without a texture, that is a white one, so that plain colours show. For
    /// a texture that was destroyed or has no pixels yet, it is a clear one.
    /// </summary>
    public static int NumberOf(Texture? texture) => texture is null ? _white : texture.OnCard?.Number ?? _clear;

    /// <param name="owner">The texture whose pixels these are.</param>
    public static CardTexture Create(Texture owner, int width, int height, int mipCount, ReadOnlySpan<ByteColor> pixels)
    {
        int number = Device!.CreateTexture(width, height, mipCount, pixels);
        var texture = new CardTexture(number, width, height, mipCount, new WeakReference<Texture>(owner));
        _textures.Add(texture);
        return texture;
    }

    public static void Delete(CardTexture texture)
    {
        if (_textures.Remove(texture)) Device!.DeleteTexture(texture.Number);
    }

    /// <summary>Frees the pixels of textures that were collected as garbage, and of pictures that nothing needs.</summary>
    public static void DeleteUnused(Predicate<LazyPicture> isNeeded)
    {
        foreach (CardTexture texture in _textures.ToArray())
        {
            if (!texture.Owner.TryGetTarget(out Texture? owner)) Delete(texture);
            else if (owner.LazyPicture is { } picture && !isNeeded(picture)) picture.Evict();
        }
    }

    [WhenGameEnds]
    private static void Detach()
    {
        foreach (CardTexture texture in _textures.ToArray()) Delete(texture);
        Device?.DeleteTexture(_white);
        Device?.DeleteTexture(_clear);
        Device = null;
    }
}

/// <summary>The pixels of a texture on the graphics card.</summary>
/// <param name="Number">The number by which the device knows the pixels.</param>
/// <param name="Width">The width in which a picture was painted for the window. Its texture may have another one.</param>
/// <param name="Height">Likewise the height.</param>
/// <param name="Owner">The texture. If it has been collected as garbage, the pixels can be deleted.</param>
internal sealed record CardTexture(int Number, int Width, int Height, int MipCount, WeakReference<Texture> Owner);
