namespace Engine;

/// <summary>The game's graphics device, if it has one, and the textures that lie on it.</summary>
internal static class Card
{
    private static readonly HashSet<CardTexture> _textures = [];
    private static int _white;
    private static int _clear;

    public static IGraphicsDevice? Device { get; private set; }

    public static int TextureSlots { get; private set; } = 1;

    public static void Attach(IGraphicsDevice? device)
    {
        if ((Device = device) is null) return;
        TextureSlots = Device.TextureSlots;
        _white = Device.CreateTexture(1, 1, 1, [new ByteColor(255, 255, 255, 255)]);
        _clear = Device.CreateTexture(1, 1, 1, [default]);
    }

    /// <summary>No texture is plain white; one that is destroyed or has no pixels yet is clear.</summary>
    public static int NumberOf(Texture? texture) => texture is null ? _white : texture.OnCard?.Number ?? _clear;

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

/// <summary>Pixels on the card. A picture's are as many as the window needs, whatever size its texture tells.</summary>
internal sealed record CardTexture(int Number, int Width, int Height, int MipCount, WeakReference<Texture> Owner);
