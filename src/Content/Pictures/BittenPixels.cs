namespace Content;

/// <summary>A picture with the marks of teeth: so large a share of what it shows is gone.</summary>
/// <param name="direction">From its middle to where it is bitten, y running down.</param>
internal sealed class BittenPixels(IPixelSource whole, Vector2 direction, float share) : IPixelSource
{
    // In parts of the food's size, which is the side of a square as large as what is drawn of it.
    private const float FROM = 0.95f;
    private const float TOOTH_WIDTH = 0.2f;
    private const float TOOTH_DEPTH = 0.07f;
    private const float RIM = 0.06f;
    private const float RIM_PALENESS = 0.6f;
    private const float SCRAP = 0.25f; // of the largest piece that is left
    private const int OPAQUE = 128;
    private const int STEPS = 256;

    private static readonly Vector3 _inside = new(255, 241, 201);

    // There are three of them for each food, and most food is never eaten.
    public bool IsPaintedAhead => false;

    public void Paint(Span<byte> pixels, int width, int height)
    {
        whole.Paint(pixels, width, height);
        (Vector2 middle, float size) = Measure(pixels, width);
        if (size == 0) return;
        Bite(pixels, width, from: middle + direction * size * FROM, size);
        DropScraps(pixels, width);
    }

    private static (Vector2 Middle, float Size) Measure(ReadOnlySpan<byte> pixels, int width)
    {
        int count = 0;
        double x = 0;
        double y = 0;
        for (int i = 0; i < pixels.Length / 4; i++)
        {
            if (pixels[i * 4 + 3] < OPAQUE) continue;
            count = count + 1;
            x = x + i % width;
            y = y + i / width;
        }
        return count == 0 ? default : (new Vector2((float)(x / count), (float)(y / count)), MathF.Sqrt(count));
    }

    private void Bite(Span<byte> pixels, int width, Vector2 from, float size)
    {
        float reach = Reach(pixels, width, from, size);
        float toothAngle = TOOTH_WIDTH * size / MathF.Max(reach, 1);
        for (int i = 0; i < pixels.Length / 4; i++)
        {
            Span<byte> pixel = pixels.Slice(i * 4, 4);
            if (pixel[3] == 0) continue;
            Vector2 offset = new Vector2(i % width, i / width) - from;
            float across = MathF.Atan2(offset.Y, offset.X) / toothAngle;
            float onTooth = 2 * (across - MathF.Floor(across)) - 1;
            float left = offset.Length() - reach - TOOTH_DEPTH * size * MathF.Sqrt(1 - onTooth * onTooth);

            float paleness = RIM_PALENESS * Math.Clamp(RIM * size - left + 0.5f, 0, 1);
            float kept = Math.Clamp(left + 0.5f, 0, 1);
            var colour = new Vector3(pixel[0], pixel[1], pixel[2]);
            colour = Vector3.Lerp(colour, _inside * (pixel[3] / 255f), paleness) * kept;
            pixel[0] = (byte)colour.X;
            pixel[1] = (byte)colour.Y;
            pixel[2] = (byte)colour.Z;
            pixel[3] = (byte)(pixel[3] * kept);
        }
    }

    /// <summary>Clears what a bite has cut off, such as a leaf, which would hang in the air.</summary>
    private static void DropScraps(Span<byte> pixels, int width)
    {
        const int UNKNOWN = -1;
        int[] pieceOf = new int[pixels.Length / 4]; // 0 where nothing is drawn
        for (int i = 0; i < pieceOf.Length; i++) pieceOf[i] = pixels[i * 4 + 3] > 0 ? UNKNOWN : 0;

        List<int> sizes = [0];
        Stack<int> found = [];
        for (int start = 0; start < pieceOf.Length; start++)
        {
            if (pieceOf[start] is not UNKNOWN) continue;
            sizes.Add(0);
            Find(start);
            while (found.TryPop(out int i))
            {
                sizes[^1]++;
                if (i % width > 0) Find(i - 1);
                if (i % width < width - 1) Find(i + 1);
                if (i >= width) Find(i - width);
                if (i < pieceOf.Length - width) Find(i + width);
            }
        }

        float least = sizes.Max() * SCRAP;
        for (int i = 0; i < pieceOf.Length; i++)
        {
            if (sizes[pieceOf[i]] < least) pixels.Slice(i * 4, 4).Clear();
        }

        void Find(int i)
        {
            if (pieceOf[i] is not UNKNOWN) return;
            pieceOf[i] = sizes.Count - 1;
            found.Push(i);
        }
    }

    /// <summary>How far a bite from there has to go to take its share.</summary>
    private float Reach(ReadOnlySpan<byte> pixels, int width, Vector2 from, float size)
    {
        float step = size * 4 / STEPS;
        Span<int> counts = stackalloc int[STEPS];
        for (int i = 0; i < pixels.Length / 4; i++)
        {
            if (pixels[i * 4 + 3] < OPAQUE) continue;
            float distance = Vector2.Distance(new Vector2(i % width, i / width), from);
            counts[Math.Min((int)(distance / step), STEPS - 1)]++;
        }

        int nearest = 0;
        for (float wanted = share * size * size; nearest < STEPS && wanted > 0; nearest++) wanted -= counts[nearest];
        return nearest * step;
    }
}
