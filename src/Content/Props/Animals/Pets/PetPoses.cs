using System.Text.Json;

namespace Content.Animals;

/// <summary>One species' poses from pets.json. Each is a few key pictures, to be blended, in pixels from the pivot.</summary>
internal sealed class PetPoses
{
    private static readonly Lazy<JsonDocument> _file =
        new(() => JsonDocument.Parse(typeof(PetPoses).Assembly.GetManifestResourceStream("pets.json")!));

    private readonly JsonElement _species;

    public PetPoses(string species)
    {
        _species = _file.Value.RootElement.GetProperty(species);
        All = [.. _species.GetProperty("poses").EnumerateObject().Select(pose => new Pose(pose.Name, pose.Value))];
        Parts = [.. All.SelectMany(pose => pose.Keys).SelectMany(key => key).Select(part => part.Name).Distinct()];
    }

    public Pose[] All { get; }

    /// <summary>Every part that some pose shows.</summary>
    public string[] Parts { get; }

    /// <summary>Of what is worn about the neck.</summary>
    public float NeckScale => _species.GetProperty("neckScale").GetSingle();

    /// <summary>From the head's pivot.</summary>
    public Vector2 MouthAt => Board.Offset(_species.GetProperty("mouthAt")[0].GetSingle(), _species.GetProperty("mouthAt")[1].GetSingle());

    public Pose this[string pose] => All.Single(each => each.Name == pose);

    /// <summary>The part as the first pose that has it begins.</summary>
    public Part First(string part) => All.SelectMany(pose => pose.Keys).First(key => key.Any(it => it.Name == part)).Single(it => it.Name == part);

    public bool IsAlwaysShown(string part) => All.All(pose => pose.Keys.All(key => key.Any(it => it.Name == part)));

    /// <summary>Where in the order of drawing it is, with the neck at 0 and room for dirt just behind that.</summary>
    public int OrderOf(string part)
    {
        Part[] key = All.SelectMany(pose => pose.Keys).First(key => key.Any(it => it.Name == part));
        int order = Array.FindIndex(key, it => it.Name == part) - Array.FindIndex(key, it => it.Name == "neck");
        return order == -1 && part.StartsWith("tail", StringComparison.Ordinal) ? -2 : 3 * order;
    }

    /// <summary>Its spots of dirt in a state.</summary>
    public Part[] Dirt(string state) => [.. _species.GetProperty("dirt").GetProperty(state).EnumerateArray().Select(spot => new Part(spot))];

    public sealed class Pose(string name, JsonElement pose)
    {
        public string Name => name;

        public bool Loops { get; } = pose.GetProperty("loop").GetBoolean();

        /// <summary>From one key to the next.</summary>
        public float Seconds { get; } = pose.GetProperty("seconds").GetSingle();

        public Part[][] Keys { get; } = [.. pose.GetProperty("keys").EnumerateArray().Select(key => key.EnumerateArray().Select(part => new Part(part)).ToArray())];
    }

    /// <param name="Turn">Clockwise.</param>
    public readonly record struct Part(string Name, Vector2 At, float Turn)
    {
        public Part(JsonElement part)
            : this(part[0].GetString()!, Board.Offset(part[1].GetSingle(), part[2].GetSingle()), part[3].GetSingle()) { }

        /// <summary>The same as seen from another part, which it is to follow.</summary>
        public Part From(Part owner) => this with
        {
            At = Vector2.Transform(At - owner.At, Matrix3x2.CreateRotation(float.DegreesToRadians(owner.Turn))),
            Turn = Turn - owner.Turn,
        };
    }
}
