using System.Globalization;

namespace Content;

/// <summary>Animals and dolls wear hats, glasses and scarves as people do. Heads.tsv says where on their pictures.</summary>
public static class Headwear
{
    private const float HEAD_OF_A_PERSON = 138; // pixels: such things are drawn for such a one

    private static readonly Lazy<Dictionary<string, Head>> _heads = new(ReadTable);

    /// <summary>Adds places for these where it shows a head, if it does. They go wherever that picture goes.</summary>
    /// <param name="reach">Notices what is held over it, in place of a zone that moves with the head.</param>
    /// <param name="neck">Its own place for collars, which takes scarves as well.</param>
    /// <returns>The place for a hat.</returns>
    internal static Holder? WearsThings(this Piece animal, Zone? reach = null, Holder? neck = null)
    {
        if (FindFace(animal) is not var (face, head)) return null;

        Rect drawn = face.Picture.DrawnArea;
        Holder hat = Place("Hat", head.Brim, Depth.Hat, SocketTagValues.CHARACTER_HAT);
        reach = hat.Zone;
        Place("Face", head.Eyes, Depth.Glasses, SocketTagValues.CHARACTER_FACE);
        if (neck is null) Place("Neck", head.Neck, Depth.Neck, SocketTagValues.CHARACTER_NECK);
        else neck.Taking([.. neck.Socket.tags, SocketTagValues.CHARACTER_NECK]);
        return hat;

        Holder Place(string name, Vector2 at, Depth depth, SocketTag? tag)
        {
            Piece point = face.Thing($"{name} Socket").Turned(head.Lean).Scaled(head.Width * drawn.Width / Board.Units(HEAD_OF_A_PERSON))
                .MovedTo(PointOn(drawn, at));
            point.Own<SortingGroup>().SortingOrder = (int)depth;
            Holder place = reach is null ? new(point, ReachAround(point), tag) : new(point, reach, tag);
            place.Socket.zone = place.Zone; // it would find the nearer one above it
            return place.Choosy().Swapping().Sounding(Sounds.Handle.Dress);
        }
    }

    /// <summary>Where the mouth of the head that it shows is drawn, in units from its pivot.</summary>
    internal static Vector2? FindMouth(this Piece animal)
    {
        if (FindFace(animal) is not var (face, head)) return null;
        Vector2 mouth = PointOn(face.Picture.DrawnArea, (head.Eyes + head.Neck) / 2);
        return animal.Transform.ToLocal(face.Transform.ToWorld(mouth));
    }

    private static (Piece Picture, Head Head)? FindFace(Piece animal) =>
        animal.AllPictures.FirstOrDefault(picture => _heads.Value.ContainsKey(picture.Picture.Path)) is { } face
            ? (face, _heads.Value[face.Picture.Path]) : null;

    private static Vector2 PointOn(Rect drawn, Vector2 parts) =>
        new(drawn.Min.X + parts.X * drawn.Width, drawn.Max.Y - parts.Y * drawn.Height);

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
            Vector2 PointAt(int column) => new Vector2(values[column], values[column + 1]) / 100;
            heads[picture] = new Head(PointAt(0), PointAt(2), PointAt(4), values[6] / 100, values.ElementAtOrDefault(7));
        }
        return heads;
    }

    /// <param name="Brim">From the upper left, in parts of what the picture shows, as are the others.</param>
    /// <param name="Lean">Clockwise, in degrees.</param>
    private readonly record struct Head(Vector2 Brim, Vector2 Eyes, Vector2 Neck, float Width, float Lean);
}
