using System.Text.Json;
using Framework.Extensions.Pets;

namespace Content.Animals;

/// <summary>
/// The poses and moves of one species, such as "Sit" and "Walk", from the file pets.json. Each has a few key frames, between which the
/// animation blends. A key frame lists the parts of the body that are seen, back to front, as <c>[name, x, y, angle]</c>: pixels to the
/// right and down from the pet's pivot, and degrees clockwise. For example, <c>["head", 27, -56, 0]</c> is an upright head.
/// </summary>
/// <remarks>
/// The order of the poses in the file matters: the first key frame that shows a part decides where the part is at first, and what it is in
/// front of in all poses.
/// </remarks>
internal sealed class PetPoses
{
    /// <summary>The name of the neck, which all species have in all poses.</summary>
    public const string NECK = "neck";

    private const string CURLED_TAIL = "tail-curled"; // of a sleeping pet
    private const int ORDER_STEP = 3; // leaves room for dirt between two parts

    private static readonly Lazy<JsonDocument> _file =
        new(() => JsonDocument.Parse(typeof(PetPoses).Assembly.GetManifestResourceStream("pets.json")!));

    private readonly JsonElement _species;
    private readonly Part[][] _keyFrames; // of all poses

    public PetPoses(string species)
    {
        _species = _file.Value.RootElement.GetProperty(species);
        All = [.. _species.GetProperty("poses").EnumerateObject().Select(pose => new Pose(pose.Name, pose.Value))];
        _keyFrames = [.. All.SelectMany(pose => pose.KeyFrames)];
        PartNames = [.. _keyFrames.SelectMany(frame => frame).Select(part => part.Name).Distinct()];
    }

    public Pose[] All { get; }

    /// <summary>The names of all parts that are seen in any pose.</summary>
    public string[] PartNames { get; }

    /// <summary>The size of what a pet wears around its neck, as a share of its size by itself.</summary>
    public float NeckScale => _species.GetProperty("neckScale").GetSingle();

    /// <summary>The position of the mouth, in units from the head's pivot.</summary>
    public Vector2 MouthPosition => PointAt(_species.GetProperty("mouthAt"), 0);

    public Pose this[string name] => All.Single(pose => pose.Name == name);

    public static bool Has(Part[] frame, string part) => Array.Exists(frame, shown => shown.Name == part);

    /// <summary>Finds a part as it is in the first key frame that shows it.</summary>
    public Part FindFirst(string part) => FindFrameWith(part).Single(shown => shown.Name == part);

    public bool IsAlwaysShown(string part) => _keyFrames.All(frame => Has(frame, part));

    /// <summary>
    /// The sorting order of a part, by the first key frame that shows the part. The neck has 0, the next part behind the neck -3, and the
    /// next one in front of it 3.
    /// </summary>
    public int OrderOf(string part)
    {
        // The curled tail is the next part behind the neck. But a leg has -3 already, from another pose, and the tail lies in front of it.
        if (part == CURLED_TAIL) return 1 - ORDER_STEP;

        Part[] frame = FindFrameWith(part);
        int partIndex = Array.FindIndex(frame, shown => shown.Name == part);
        int neckIndex = Array.FindIndex(frame, shown => shown.Name == NECK);
        return (partIndex - neckIndex) * ORDER_STEP;
    }

    /// <summary>The spots of dirt on a pet in a state. The file has them by the names of <see cref="StateType"/>.</summary>
    /// <returns>Where the spots are, written down as the parts of the body are.</returns>
    public Part[] DirtIn(StateType state) => PartsOf(_species.GetProperty("dirt").GetProperty(state.ToString()));

    private static Part[] PartsOf(JsonElement frame) =>
        [.. frame.EnumerateArray().Select(part => new Part(part[0].GetString()!, PointAt(part, 1), part[3].GetSingle()))];

    private static Vector2 PointAt(JsonElement list, int index) =>
        Board.Offset(list[index].GetSingle(), list[index + 1].GetSingle());

    private Part[] FindFrameWith(string part) => Array.Find(_keyFrames, frame => Has(frame, part))!;

    /// <summary>A pose or a move of a species.</summary>
    public sealed class Pose(string name, JsonElement pose)
    {
        public string Name => name;

        public bool Loops { get; } = pose.GetProperty("loop").GetBoolean();

        /// <summary>How long it takes from one key frame to the next.</summary>
        public float SecondsPerFrame { get; } = pose.GetProperty("seconds").GetSingle();

        public Part[][] KeyFrames { get; } = [.. pose.GetProperty("keys").EnumerateArray().Select(PartsOf)];
    }

    /// <summary>Where a part of the body, or a spot of dirt, is in a key frame.</summary>
    /// <param name="Position">In units from the pet's pivot.</param>
    /// <param name="Angle">Degrees, clockwise.</param>
    public readonly record struct Part(string Name, Vector2 Position, float Angle)
    {
        /// <summary>Converts the position and the angle to those from another part, to which this one is attached.</summary>
        public Part SeenFrom(Part owner)
        {
            // Angles are clockwise, but a rotation is counter-clockwise. So this turns by the opposite of the owner's angle.
            Matrix3x2 turnBack = Matrix3x2.CreateRotation(float.DegreesToRadians(owner.Angle));
            return new Part(Name, Vector2.Transform(Position - owner.Position, turnBack), Angle - owner.Angle);
        }
    }
}
