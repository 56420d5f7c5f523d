using System.Text.Json;

namespace Content.Animals;

/// <summary>One species' poses from pets.json. Each is a few key pictures, to be blended, in pixels from the pivot.</summary>
internal sealed class PetPoses
{
    private static readonly Lazy<JsonDocument> _file =
        new(() => JsonDocument.Parse(typeof(PetPoses).Assembly.GetManifestResourceStream("pets.json")!));

    private readonly JsonElement _species;
    private readonly Part[][] _keys; // of all poses

    public PetPoses(string species)
    {
        _species = _file.Value.RootElement.GetProperty(species);
        All = [.. _species.GetProperty("poses").EnumerateObject().Select(pose => new Pose(pose.Name, pose.Value))];
        _keys = [.. All.SelectMany(pose => pose.Keys)];
        Parts = [.. _keys.SelectMany(key => key).Select(part => part.Name).Distinct()];
    }

    public Pose[] All { get; }

    /// <summary>Every part that some pose shows.</summary>
    public string[] Parts { get; }

    /// <summary>Of what is worn about the neck.</summary>
    public float NeckScale => _species.GetProperty("neckScale").GetSingle();

    /// <summary>From the head's pivot.</summary>
    public Vector2 MouthAt => PointAt(_species.GetProperty("mouthAt"), 0);

    public Pose this[string pose] => All.Single(each => each.Name == pose);

    /// <summary>The part as it is when it is first seen.</summary>
    public Part First(string part) => FirstKeyWith(part).Single(it => it.Name == part);

    public bool IsAlwaysShown(string part) => _keys.All(key => Has(key, part));

    /// <summary>Where in the order of drawing it is, with the neck at 0 and room for dirt just behind that.</summary>
    public int OrderOf(string part)
    {
        Part[] key = FirstKeyWith(part);
        int order = Array.FindIndex(key, it => it.Name == part) - Array.FindIndex(key, it => it.Name == "neck");
        return order == -1 && part.StartsWith("tail", StringComparison.Ordinal) ? -2 : 3 * order;
    }

    /// <summary>Its spots of dirt in a state.</summary>
    public Part[] Dirt(string state) => PartsOf(_species.GetProperty("dirt").GetProperty(state));

    public static bool Has(Part[] key, string part) => Array.Exists(key, it => it.Name == part);

    private static Part[] PartsOf(JsonElement key) =>
        [.. key.EnumerateArray().Select(part => new Part(part[0].GetString()!, PointAt(part, 1), part[3].GetSingle()))];

    private static Vector2 PointAt(JsonElement list, int index) =>
        Board.Offset(list[index].GetSingle(), list[index + 1].GetSingle());

    private Part[] FirstKeyWith(string part) => Array.Find(_keys, key => Has(key, part))!;

    public sealed class Pose(string name, JsonElement pose)
    {
        public string Name => name;

        public bool Loops { get; } = pose.GetProperty("loop").GetBoolean();

        /// <summary>From one key to the next.</summary>
        public float Seconds { get; } = pose.GetProperty("seconds").GetSingle();

        public Part[][] Keys { get; } = [.. pose.GetProperty("keys").EnumerateArray().Select(PartsOf)];
    }

    /// <param name="Turn">Clockwise.</param>
    public readonly record struct Part(string Name, Vector2 At, float Turn)
    {
        /// <summary>The same as seen from another part, which it is to follow.</summary>
        public Part From(Part owner) => this with
        {
            At = Vector2.Transform(At - owner.At, Matrix3x2.CreateRotation(float.DegreesToRadians(owner.Turn))),
            Turn = Turn - owner.Turn,
        };
    }
}
