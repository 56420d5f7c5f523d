using System.Text.Json;

namespace Content;

/// <summary>
/// The measures of one kind of body: where its joints and sockets are, and how large its clothes and its head are. They are read from
/// rig.json, which has an object for each kind.
/// </summary>
/// <remarks>
/// A path such as "arm/hand/empty" names a value in nested objects. Positions there are pixels to the right and down from the part above,
/// and are given for the limbs on the right of the picture only. A third number is an angle in degrees, clockwise.
/// </remarks>
/// <param name="kind">The name of the kind in rig.json, such as "teen-boy".</param>
internal readonly struct BodyRig(string kind)
{
    private static readonly Lazy<JsonDocument> _file =
        new(() => JsonDocument.Parse(typeof(BodyRig).Assembly.GetManifestResourceStream("rig.json")!));

    public float Number(string path) => Find(path).GetSingle();

    /// <summary>Returns two numbers as they are in the file: a position in pixels, or the scales of width and height.</summary>
    public Vector2 Pair(string path)
    {
        JsonElement numbers = Find(path);
        return new Vector2(numbers[0].GetSingle(), numbers[1].GetSingle());
    }

    /// <summary>Returns a position in units, to the right and up.</summary>
    /// <param name="side">The limb whose position is returned. That of a right limb is mirrored.</param>
    public Vector2 Point(string path, Side side = Side.Left)
    {
        Vector2 pixels = Pair(path);
        return Board.Offset(pixels.X * (int)side, pixels.Y);
    }

    /// <summary>Returns the angle that follows a position, in degrees counter-clockwise.</summary>
    /// <param name="side">The limb whose angle is returned. That of a right limb is mirrored.</param>
    public float Angle(string path, Side side) => -Find(path)[2].GetSingle() * (int)side;

    private JsonElement Find(string path)
    {
        JsonElement found = _file.Value.RootElement.GetProperty(kind);
        foreach (string name in path.Split('/')) found = found.GetProperty(name);
        return found;
    }
}
