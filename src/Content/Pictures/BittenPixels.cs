namespace Content;

/// <summary>
/// The pixels of food from which somebody has bitten. A circle with marks of teeth is cut out of the picture of the whole food, from one
/// side. Each pixel consists of four bytes: red, green, blue and alpha, by which the colours are already multiplied.
/// </summary>
/// <param name="direction">From the middle of the food to the middle of that circle. Y counts downwards.</param>
/// <param name="share">How much of the food is gone: 0.5 is half of it.</param>
internal sealed class BittenPixels(IPixelSource whole, Vector2 direction, float share) : IPixelSource
{
    // Shares of the food's size, which is the side of a square with the same area.
    private const float CIRCLE_DISTANCE = 0.95f; // from the middle of the food to that of the circle
    private const float FURTHEST = 4; // no pixel is further from the middle of the circle, even of food that is 30 times as long as wide
    private const float TOOTH_WIDTH = 0.2f;
    private const float TOOTH_DEPTH = 0.07f;
    private const float RIM_WIDTH = 0.06f; // of the pale inside of the food, which is seen along the bite

    private const float RIM_OPACITY = 0.6f;
    private const float LEAST_PIECE = 0.25f; // smaller pieces disappear; a share of the largest piece that is left
    private const int OPAQUE = 128; // the least alpha of a pixel that counts as food
    private const int RADIUS_STEPS = 256; // how many sizes the circle can have

    private static readonly Vector3 _rimColor = new(255, 241, 201);

    // Each food has three such pictures, and most food is never eaten. So they are painted only when they are needed.
    public bool IsPaintedAhead => false;

    public void Paint(Span<byte> pixels, int width, int height)
    {
        whole.Paint(pixels, width, height);
        (Vector2 foodMiddle, float size) = Measure(pixels, width);
        if (size == 0) return;
        CutCircle(pixels, width, biteMiddle: foodMiddle + direction * size * CIRCLE_DISTANCE, size);
        RemoveSmallPieces(pixels, width);
    }

    /// <summary>Finds the middle of the food and its size, in pixels.</summary>
    private static (Vector2 Middle, float Size) Measure(ReadOnlySpan<byte> pixels, int width)
    {
        int count = 0;
        double x = 0;
        double y = 0;
        for (int i = 0; i < pixels.Length / 4; i++)
        {
            if (AlphaOf(pixels, i) < OPAQUE) continue;
            count++;
            x += i % width;
            y += i / width;
        }
        return count == 0 ? default : (new Vector2((float)(x / count), (float)(y / count)), MathF.Sqrt(count));
    }

    private void CutCircle(Span<byte> pixels, int width, Vector2 biteMiddle, float size)
    {
        float radius = FindRadius(pixels, width, biteMiddle, size);
        float toothAngle = TOOTH_WIDTH * size / MathF.Max(radius, 1); // radians
        for (int i = 0; i < pixels.Length / 4; i++)
        {
            Span<byte> pixel = pixels.Slice(i * 4, 4);
            if (pixel[3] == 0) continue;

            Vector2 offset = new Vector2(i % width, i / width) - biteMiddle;
            float toothDepth = TOOTH_DEPTH * size * ToothDepthAt(offset, toothAngle);
            float distanceFromBite = offset.Length() - radius - toothDepth; // negative inside the bite

            float rim = RIM_OPACITY * ShareInside(RIM_WIDTH * size - distanceFromBite);
            float kept = ShareInside(distanceFromBite);
            var colour = new Vector3(pixel[0], pixel[1], pixel[2]);
            colour = Vector3.Lerp(colour, _rimColor * (pixel[3] / 255f), rim) * kept;
            pixel[0] = (byte)colour.X;
            pixel[1] = (byte)colour.Y;
            pixel[2] = (byte)colour.Z;
            pixel[3] = (byte)(pixel[3] * kept);
        }
    }

    private static byte AlphaOf(ReadOnlySpan<byte> pixels, int index) => pixels[index * 4 + 3];

    /// <summary>
    /// Returns how much of a pixel is inside an edge, from 0 to 1. Pixels on the edge are partly inside, which makes it smooth.
    /// </summary>
    /// <param name="depth">How many pixels inside the edge the middle of the pixel is.</param>
    private static float ShareInside(float depth) => Math.Clamp(depth + 0.5f, 0, 1);

    /// <summary>
    /// Returns how deep the mark of a tooth is in this direction: from 0 between two teeth to 1 in the middle of a tooth.
    /// </summary>
    /// <param name="offset">The way from the middle of the circle.</param>
    private static float ToothDepthAt(Vector2 offset, float toothAngle)
    {
        float toothNumber = MathF.Atan2(offset.Y, offset.X) / toothAngle;
        float acrossTooth = 2 * (toothNumber - MathF.Floor(toothNumber)) - 1; // -1 at one side of the tooth, 1 at the other
        return MathF.Sqrt(1 - acrossTooth * acrossTooth); // half an ellipse
    }

    /// <summary>Removes what the bite has cut off, such as a leaf, which would hang in the air.</summary>
    private static void RemoveSmallPieces(Span<byte> pixels, int width)
    {
        const int UNKNOWN = -1;
        int[] pieceOf = new int[pixels.Length / 4]; // the number of each pixel's piece, from 1; 0 where nothing is drawn
        for (int i = 0; i < pieceOf.Length; i++) pieceOf[i] = AlphaOf(pixels, i) > 0 ? UNKNOWN : 0;

        List<int> sizes = [0]; // in pixels, by the numbers of the pieces
        Stack<int> found = []; // pixels of the present piece whose neighbours are still to be looked at
        for (int start = 0; start < pieceOf.Length; start++)
        {
            if (pieceOf[start] is not UNKNOWN) continue;
            sizes.Add(0);
            AddToPiece(start);
            while (found.TryPop(out int i))
            {
                sizes[^1]++;
                if (i % width > 0) AddToPiece(i - 1);
                if (i % width < width - 1) AddToPiece(i + 1);
                if (i >= width) AddToPiece(i - width);
                if (i < pieceOf.Length - width) AddToPiece(i + width);
            }
        }

        float least = sizes.Max() * LEAST_PIECE;
        for (int i = 0; i < pieceOf.Length; i++)
        {
            if (sizes[pieceOf[i]] < least) pixels.Slice(i * 4, 4).Clear();
        }

        void AddToPiece(int i)
        {
            if (pieceOf[i] is not UNKNOWN) return;
            pieceOf[i] = sizes.Count - 1;
            found.Push(i);
        }
    }

    /// <summary>Finds the radius, in pixels, of a circle that takes the right share of the food.</summary>
    private float FindRadius(ReadOnlySpan<byte> pixels, int width, Vector2 biteMiddle, float size)
    {
        // Count the pixels of the food in rings around the middle of the circle.
        float step = size * FURTHEST / RADIUS_STEPS;
        Span<int> counts = stackalloc int[RADIUS_STEPS];
        for (int i = 0; i < pixels.Length / 4; i++)
        {
            if (AlphaOf(pixels, i) < OPAQUE) continue;
            float distance = Vector2.Distance(new Vector2(i % width, i / width), biteMiddle);
            counts[Math.Min((int)(distance / step), RADIUS_STEPS - 1)]++;
        }

        // Take rings until they have enough pixels.
        int rings = 0;
        float foodPixels = size * size;
        float missing = share * foodPixels;
        while (rings < RADIUS_STEPS && missing > 0)
        {
            missing -= counts[rings];
            rings++;
        }
        return rings * step;
    }
}
