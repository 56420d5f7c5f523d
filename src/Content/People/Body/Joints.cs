using System.Text.Json;

namespace Content;

/// <summary>
/// One kind's measures from rig.json, by paths like "arm/hand/empty": pixels from the part above, y down, for the limbs on
/// the right of the picture.
/// </summary>
internal readonly struct Joints(string kind)
{
    private static readonly Lazy<JsonDocument> _rig =
        new(() => JsonDocument.Parse(typeof(Joints).Assembly.GetManifestResourceStream("rig.json")!));

    public float Number(string path) => Find(path).GetSingle();

    public Vector2 Pair(string path) => new(Find(path)[0].GetSingle(), Find(path)[1].GetSingle());

    /// <summary>In units, y up.</summary>
    public Vector2 Point(string path, Side side = Side.Left) => Board.Offset(Pair(path).X * (int)side, Pair(path).Y);

    /// <summary>The third number of a point, counter-clockwise.</summary>
    public float Angle(string path, Side side) => -Find(path)[2].GetSingle() * (int)side;

    private JsonElement Find(string path) =>
        path.Split('/').Aggregate(_rig.Value.RootElement.GetProperty(kind), (part, name) => part.GetProperty(name));
}
