using System.Globalization;

namespace Content;

/// <summary>
/// Lets animals and dolls wear hats, glasses and scarves, as people do. The table Heads.tsv says for each picture of an animal where its
/// head is.
/// </summary>
public static class Headwear
{
    internal const float PERSONS_HEAD_WIDTH = 138; // pixels; hats, glasses and scarves are drawn for a person's head

    private static readonly Lazy<Dictionary<string, Head>> _heads = new(ReadTable);

    /// <summary>Adds holders for a hat, glasses and a scarf to an animal's head. They move with the picture that shows the head.</summary>
    /// <param name="reach">A zone that notices what is held over the head. By default, one is added that moves with the head.</param>
    /// <param name="neck">A holder for collars that the animal has already. It then takes scarves as well.</param>
    /// <returns>The holder for a hat; null if none of the animal's pictures shows a head.</returns>
    internal static Holder? AddHeadwearHolders(this Piece animal, Zone? reach = null, Holder? neck = null)
    {
        if (FindFace(animal) is not { } found) return null;
        (Piece face, Head head) = found;

        // All three have the same zone: what is let go anywhere on the head gets to its own place.
        Holder hat = AddPlace(face, head, "Hat", head.Brim, Depth.Hat, [SocketTagValues.CHARACTER_HAT, Tags.HeadWithoutHair], reach);
        AddPlace(face, head, "Face", head.Eyes, Depth.Glasses, [SocketTagValues.CHARACTER_FACE], hat.Zone);
        if (neck is null) AddPlace(face, head, "Neck", head.Neck, Depth.Neck, [SocketTagValues.CHARACTER_NECK], hat.Zone);
        else neck.TakesOnly([.. neck.Socket.tags, SocketTagValues.CHARACTER_NECK]);
        return hat;
    }

    /// <summary>Adds one of the holders, and scales it so that things which were drawn for people suit the animal's head.</summary>
    /// <param name="position">The holder's point, in shares of what the picture shows.</param>
    private static Holder AddPlace(
        Piece face, Head head, string name, Vector2 position, Depth depth, SocketTag?[] tags, Zone? zone)
    {
        Rect drawn = face.Picture.DrawnArea;
        float headWidth = head.Width * drawn.Width;
        float scale = headWidth / Board.Units(PERSONS_HEAD_WIDTH);
        Piece point = face.AddGroup($"{name} Socket").Turned(head.Lean).Scaled(scale).MovedTo(PointOn(drawn, position));
        point.GetOrAdd<SortingGroup>().SortingOrder = (int)depth;
        Holder place = zone is null ? new(point, ReachAround(point), tags) : new(point, zone, tags);
        place.Socket.zone = place.Zone; // by itself, the socket would take the nearest zone above it
        return place.RequiresExactAim().DropsOldestWhenFull().ReceivesWithSound(Sounds.Handling.Dress);
    }

    /// <summary>Estimates where the mouth of an animal is: half way from its eyes to its neck.</summary>
    /// <returns>The point, in units from the animal's pivot; null if none of the animal's pictures shows a head.</returns>
    internal static Vector2? FindMouth(this Piece animal)
    {
        if (FindFace(animal) is not { } found) return null;
        (Piece face, Head head) = found;
        Vector2 mouth = PointOn(face.Picture.DrawnArea, (head.Eyes + head.Neck) / 2);
        return animal.Transform.ToLocal(face.Transform.ToWorld(mouth));
    }

    /// <summary>Finds the first picture that shows a head, by the table.</summary>
    private static (Piece Picture, Head Head)? FindFace(Piece animal)
    {
        foreach (Piece picture in animal.AllPictures)
        {
            if (_heads.Value.TryGetValue(picture.Picture.Path, out Head head)) return (picture, head);
        }
        return null;
    }

    /// <summary>Turns shares from the upper left corner into units from the picture's pivot.</summary>
    private static Vector2 PointOn(Rect drawn, Vector2 shares) =>
        new(drawn.Min.X + shares.X * drawn.Width, drawn.Max.Y - shares.Y * drawn.Height);

    /// <summary>
    /// The box in which a hat can be let go to be put on. It ends at the head, so that things can be put down in front of the animal, but
    /// is at least as large as a finger.
    /// </summary>
    private static Rect ReachAround(Piece brim)
    {
        // Pixels on a person's head, since the brim is scaled to the animal's.
        const float MIDDLE_Y = -20;
        const float WIDTH = 190;
        const float HEIGHT = 150;
        float fingerSize = Board.FINGER_SIZE / MathF.Abs(brim.Transform.WorldScale.Y);
        return Board.Box(0, MIDDLE_Y, MathF.Max(WIDTH, fingerSize), MathF.Max(HEIGHT, fingerSize));
    }

    /// <summary>
    /// Reads the table of heads, which counts in hundredths. Its columns are the picture, x and y of the brim, of the eyes and of the neck,
    /// the width of the head, and the lean, which most lines leave out.
    /// </summary>
    private static Dictionary<string, Head> ReadTable()
    {
        var heads = new Dictionary<string, Head>();
        using var lines = new StreamReader(typeof(Headwear).Assembly.GetManifestResourceStream("Heads.tsv")!);
        while (lines.ReadLine() is { } line)
        {
            if (line.StartsWith('#') || line.Split('\t') is not [var picture, .. var numbers]) continue;
            float[] values = Array.ConvertAll(numbers, number => float.Parse(number, CultureInfo.InvariantCulture));
            Vector2 PointAt(int column) => new Vector2(values[column], values[column + 1]) / 100;
            heads[picture] = new Head(
                Brim: PointAt(0), Eyes: PointAt(2), Neck: PointAt(4), Width: values[6] / 100, Lean: values.ElementAtOrDefault(7));
        }
        return heads;
    }

    /// <summary>A head on a picture. Points and widths are shares of the part that is drawn, from its upper left corner.</summary>
    /// <param name="Width">Width of the head at the brim of a hat.</param>
    /// <param name="Lean">Degrees by which the head leans clockwise.</param>
    private readonly record struct Head(Vector2 Brim, Vector2 Eyes, Vector2 Neck, float Width, float Lean);
}
