using System.Globalization;

namespace Content;

/// <summary>Animals and dolls wear hats, crowns and bows as people do. Heads.tsv says where on their pictures.</summary>
public static class Headwear
{
    private const float HEAD_OF_A_PERSON = 138; // pixels: hats are drawn for such a one

    private static readonly Lazy<Dictionary<string, Head>> _heads = new(ReadTable);

    /// <summary>Adds a place for a hat where it shows a head, if it does. It goes wherever that picture goes.</summary>
    /// <param name="reach">Notices hats in place of a zone that moves with the head.</param>
    internal static void WearsHats(this Piece animal, Zone? reach = null)
    {
        if (animal.AllPictures.FirstOrDefault(picture => _heads.Value.ContainsKey(picture.Picture.Path)) is not { } face) return;

        Head head = _heads.Value[face.Picture.Path];
        Rect drawn = face.Picture.DrawnArea;
        Piece brim = face.Thing("Hat Socket").Turned(head.Lean).Scaled(head.Width * drawn.Width / Board.Units(HEAD_OF_A_PERSON))
            .MovedTo(new Vector2(drawn.Min.X + head.X * drawn.Width, drawn.Max.Y - head.Y * drawn.Height));
        brim.Own<SortingGroup>().SortingOrder = (int)Depth.Hat;
        Holder place = reach is null
            ? new(brim, ReachAround(brim), SocketTagValues.CHARACTER_HAT) : new(brim, reach, SocketTagValues.CHARACTER_HAT);
        place.Socket.zone = place.Zone; // it would find the nearer one above it
        place.Choosy().Swapping().Sounding(Sounds.Handle.Dress);
    }

    // What is set down before it is not meant for it, and a finger finds the smallest head.
    private static Rect ReachAround(Piece brim)
    {
        float smallest = Board.FINGER / MathF.Abs(brim.Transform.WorldScale.Y);
        return Board.Box(0, -20, MathF.Max(190, smallest), MathF.Max(150, smallest));
    }

    private static Dictionary<string, Head> ReadTable()
    {
        var heads = new Dictionary<string, Head>();
        using var lines = new StreamReader(typeof(Headwear).Assembly.GetManifestResourceStream("Heads.tsv")!);
        while (lines.ReadLine() is { } line)
        {
            if (line.StartsWith('#') || line.Split('\t') is not [var picture, .. var numbers]) continue;
            float[] values = Array.ConvertAll(numbers, number => float.Parse(number, CultureInfo.InvariantCulture));
            heads[picture] = new Head(values[0] / 100, values[1] / 100, values[2] / 100, values.ElementAtOrDefault(3));
        }
        return heads;
    }

    /// <param name="X">Of the brim's middle, in parts of what the picture shows, as are the others.</param>
    /// <param name="Lean">Clockwise, in degrees.</param>
    private readonly record struct Head(float X, float Y, float Width, float Lean);
}
