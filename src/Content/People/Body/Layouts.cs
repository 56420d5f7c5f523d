using static Framework.Extensions.CharacterData;

namespace Content;

/// <summary>
/// Tells where the parts of a body and their sockets are while a person stands or sits. The keys are the names that <see cref="Figure"/>
/// gives to these parts.
/// </summary>
internal static class Layouts
{
    /// <summary>The positions of the parts that carry no zone. They are the same for standing and sitting.</summary>
    public static Dictionary<string, ValuePosition> OfHead(BodyRig rig) => new()
    {
        ["Head"] = new() { position = rig.Point("head/at") },
        ["Neck Socket"] = new() { position = rig.Point("neck/at") },
    };

    /// <summary>The positions and angles of arms and legs, and the zones in which the sockets on them notice things.</summary>
    /// <param name="isBent">Whether the legs sit and the arms hold something. If not, all limbs hang down.</param>
    public static Dictionary<string, ValueCollider> OfLimbs(BodyRig rig, bool isBent)
    {
        string legPose = isBent ? "sitting" : "standing";
        string armPose = isBent ? "holding" : "empty";
        Dictionary<string, ValueCollider> layout = new() { ["Torso Socket"] = TorsoSocket(rig, legPose) };
        foreach (Side side in Enum.GetValues<Side>())
        {
            int outwards = (int)side;
            float armAngle = rig.Number("arm/rest") * outwards; // degrees by which a resting arm is off the body

            layout[$"Arm {side}"] = At(rig.Point("arm/at", side), armAngle);
            layout[$"Leg {side}"] = At(rig.Point($"leg/{legPose}", side), angle: 0);

            // The hand turns back by the angle of the arm, so that what it holds is upright.
            layout[$"Hand {side} Socket"] =
                At(rig.Point($"arm/hand/{armPose}", side), -armAngle, Board.Box(14 * outwards, 0, width: 44, height: 56));

            string glove = $"arm/glove/{armPose}";
            layout[$"Glove {side} Socket"] =
                At(rig.Point(glove, side), rig.Angle(glove, side), Board.Box(0, 0, width: 190, height: 110));
            layout[$"Shoe {side} Socket"] =
                At(rig.Point($"leg/shoe/{legPose}", side), angle: 0, Board.Box(-15 * outwards, -30, width: 130, height: 100));
        }
        return layout;
    }

    /// <summary>The socket for clothes is at the hips. It notices them from above the chin down to the feet.</summary>
    private static ValueCollider TorsoSocket(BodyRig rig, string legPose)
    {
        float chinHeight = -rig.Pair("head/at").Y; // pixels above the hips
        float footDepth = rig.Pair($"leg/shoe/{legPose}").Y; // pixels below the hips
        Rect zone = Board.Box(0, (footDepth - chinHeight) / 2 - 20, width: 110, height: chinHeight + footDepth + 50);
        return At(default, angle: 0, zone);
    }

    /// <param name="position">In units from the part above.</param>
    /// <param name="angle">In degrees, counter-clockwise.</param>
    /// <param name="zone">In units from the position.</param>
    private static ValueCollider At(Vector2 position, float angle, Rect zone = default) =>
        new() { position = position, rotation = angle, center = zone.Center, size = zone.Size };
}
