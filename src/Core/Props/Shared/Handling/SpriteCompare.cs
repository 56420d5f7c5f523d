namespace Framework.Custom;

/// <summary>
/// Compares two pictures by their sizes and by a small block of their pixels. A cooking pot recognises its ingredients in this way.
/// </summary>
[Saved]
public class SpriteCompare : Behaviour
{
    private const float SQUARED_TOLERANCE = 1e-10f; // sizes or colours whose squared difference is less count as equal

    public Corner spriteSamplingCorner = Corner.Centerish; // where in the pictures the block is
    public Vector2 samplingAmmount = new(3, 3); // columns and rows of the block
    public FrameworkEvent Match = new();
    public FrameworkEvent NoMatch = new();

    // Where the block is in pictures of the size that was measured last.
    [NotSaved] public Vector2 spriteSamplingStartPoint; // the first pixel
    [NotSaved] public Vector2 spriteSamplingEndPoint; // the first pixel after the block
    [NotSaved] public Vector2 spriteDimensions; // the size that was measured last: the height as X, and the width as Y

    /// <summary>Where the block is. The names are given, but pixels are counted from the lower left corner.</summary>
    public enum Corner
    {
        TopLeft = 0, // in fact the lower left corner
        TopRight = 1, // in fact the upper left corner
        BottomLeft = 2, // in fact the lower right corner
        BottomRight = 3, // in fact the upper right corner
        Centerish = 4, // up and to the right from the middle
    }

    /// <summary>Compares two pictures, and raises <see cref="Match"/> or <see cref="NoMatch"/>.</summary>
    public void CompareSprites(Sprite? spriteA, Sprite? spriteB)
    {
        bool match = CompareDimensions(spriteA, spriteB) && CompareColors(spriteA, spriteB);
        if (match) Match.Invoke();
        else NoMatch.Invoke();
    }

    /// <summary>
    /// Returns whether two pictures have the same size, and notes that of the first one. <see cref="CompareColors"/> needs it to find the
    /// block.
    /// </summary>
    public bool CompareDimensions(Sprite? a, Sprite? b)
    {
        spriteDimensions = GetSpritePixelDimensions(a);
        return (spriteDimensions - GetSpritePixelDimensions(b)).LengthSquared() < SQUARED_TOLERANCE;
    }

    /// <summary>
    /// Returns whether two pictures have the same pixels in the block. Call <see cref="CompareDimensions"/> for them first.
    /// </summary>
    public bool CompareColors(Sprite? a, Sprite? b)
    {
        UpdateSamplingCorner();
        if (a == b) return true;
        return a != null && b != null && CompareColorBlocks(GetPixelBlock(a), GetPixelBlock(b));
    }

    /// <summary>Returns the height of a picture as X, and its width as Y.</summary>
    public Vector2 GetSpritePixelDimensions(Sprite? sprite) =>
        sprite == null ? Vector2.Zero : new Vector2(sprite.Rect.Height, sprite.Rect.Width);

    /// <summary>Moves the block to another corner.</summary>
    public void SetSamplingCorner(Corner corner)
    {
        spriteSamplingCorner = corner;
        UpdateSamplingCorner();
    }

    /// <summary>Finds out where the block is in pictures of the size that was measured last.</summary>
    /// <remarks>
    /// This takes the height of a picture for its width. So in a picture that isn't square, the block isn't quite at its corner, but still
    /// at one place in all pictures of that size. Whoever moves the block has to make sure that no two foods look alike at the new place,
    /// or a pot would take one for the other.
    /// </remarks>
    public void UpdateSamplingCorner()
    {
        Vector2 farthest = spriteDimensions - samplingAmmount;
        spriteSamplingStartPoint = spriteSamplingCorner switch
        {
            Corner.TopLeft => Vector2.Zero,
            Corner.TopRight => new Vector2(0, farthest.Y),
            Corner.BottomLeft => new Vector2(farthest.X, 0),
            Corner.BottomRight => farthest,
            _ => spriteDimensions / 2,
        };
        spriteSamplingEndPoint = spriteSamplingStartPoint + samplingAmmount;
    }

    /// <summary>
    /// Returns the colours of the block, by column and row. A block that sticks out of the picture continues at the opposite side,
    /// because <see cref="Texture2D.GetPixel"/> does so.
    /// </summary>
    public Color[,] GetPixelBlock(Sprite sprite)
    {
        var block = new Color[(int)samplingAmmount.X, (int)samplingAmmount.Y];
        Texture2D pixels = GetTexture(sprite);
        int left = (int)spriteSamplingStartPoint.X;
        int bottom = (int)spriteSamplingStartPoint.Y;
        for (int x = 0; x < block.GetLength(0); x++)
        {
            for (int y = 0; y < block.GetLength(1); y++) block[x, y] = pixels.GetPixel(left + x, bottom + y);
        }
        Destroy(pixels);
        return block;
    }

    /// <summary>Returns whether all colours of two blocks are equal.</summary>
    public bool CompareColorBlocks(Color[,] a, Color[,] b)
    {
        for (int x = 0; x < (int)samplingAmmount.X; x++)
        {
            for (int y = 0; y < (int)samplingAmmount.Y; y++)
            {
                if (!AreEqual(a[x, y], b[x, y])) return false;
            }
        }
        return true;
    }

    /// <summary>Returns a copy of a picture, of which pixels can be read. The caller must destroy it.</summary>
    public Texture2D GetTexture(Sprite sprite)
    {
        var copy = new Texture2D((int)sprite.Rect.Width, (int)sprite.Rect.Height);
        copy.ReadPixels(sprite.Texture, new IntRect(0, 0, copy.Width, copy.Height));
        return copy;
    }

    private static bool AreEqual(Color a, Color b) =>
        new Vector4(a.R - b.R, a.G - b.G, a.B - b.B, a.A - b.A).LengthSquared() < SQUARED_TOLERANCE;
}
