namespace Framework.Custom;

/// <summary>Tells whether two pictures show the same thing, by their size and a block of their pixels.</summary>
[Saved]
public class SpriteCompare : Behaviour
{
    private const float SAME = 1e-10f; // the squared distance up to which two sizes or colours are one

    public Corner spriteSamplingCorner = Corner.Centerish;
    public Vector2 samplingAmmount = new(3, 3); // pixels
    public FrameworkEvent Match = new();
    public FrameworkEvent NoMatch = new();

    // The block: up to the end, without it.
    [NotSaved] public Vector2 spriteSamplingStartPoint;
    [NotSaved] public Vector2 spriteSamplingEndPoint;
    [NotSaved] public Vector2 spriteDimensions; // of the picture that was measured last

    public enum Corner { TopLeft = 0, TopRight = 1, BottomLeft = 2, BottomRight = 3, Centerish = 4 }

    /// <summary>Raises <see cref="Match"/> or <see cref="NoMatch"/>.</summary>
    public void CompareSprites(Sprite? spriteA, Sprite? spriteB)
    {
        if (CompareDimensions(spriteA, spriteB) && CompareColors(spriteA, spriteB)) Match.Invoke();
        else NoMatch.Invoke();
    }

    public bool CompareDimensions(Sprite? a, Sprite? b)
    {
        spriteDimensions = GetSpritePixelDimensions(a);
        return (spriteDimensions - GetSpritePixelDimensions(b)).LengthSquared() < SAME;
    }

    /// <summary>Compares the same block of both, of pictures as large as those that were measured last.</summary>
    public bool CompareColors(Sprite? a, Sprite? b)
    {
        UpdateSamplingCorner();
        return a == b || (a != null && b != null && CompareColorBlocks(GetPixelBlock(a), GetPixelBlock(b)));
    }

    /// <summary>Height, then width.</summary>
    public Vector2 GetSpritePixelDimensions(Sprite? sprite) =>
        sprite == null ? Vector2.Zero : new Vector2(sprite.Rect.Height, sprite.Rect.Width);

    public void SetSamplingCorner(Corner corner)
    {
        spriteSamplingCorner = corner;
        UpdateSamplingCorner();
    }

    public void UpdateSamplingCorner()
    {
        Vector2 rest = spriteDimensions - samplingAmmount;
        spriteSamplingStartPoint = spriteSamplingCorner switch
        {
            Corner.TopLeft => Vector2.Zero,
            Corner.TopRight => new Vector2(0, rest.Y),
            Corner.BottomLeft => new Vector2(rest.X, 0),
            Corner.BottomRight => rest,
            Corner.Centerish => spriteDimensions / 2,
            _ => spriteSamplingStartPoint,
        };
        if (Enum.IsDefined(spriteSamplingCorner)) spriteSamplingEndPoint = spriteSamplingStartPoint + samplingAmmount;
    }

    /// <summary>By column and row. Past the picture's edge it goes on at the other side.</summary>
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

    public bool CompareColorBlocks(Color[,] a, Color[,] b)
    {
        for (int x = 0; x < (int)samplingAmmount.X; x++)
        {
            for (int y = 0; y < (int)samplingAmmount.Y; y++)
            {
                if (!AreSame(a[x, y], b[x, y])) return false;
            }
        }
        return true;
    }

    /// <summary>A copy of a picture that can be read. The caller destroys it.</summary>
    public Texture2D GetTexture(Sprite sprite)
    {
        var copy = new Texture2D((int)sprite.Rect.Width, (int)sprite.Rect.Height);
        copy.ReadPixels(sprite.Texture, new IntRect(0, 0, copy.Width, copy.Height));
        return copy;
    }

    private static bool AreSame(Color a, Color b) =>
        new Vector4(a.R - b.R, a.G - b.G, a.B - b.B, a.A - b.A).LengthSquared() < SAME;
}
