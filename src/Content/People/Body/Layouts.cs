using static Framework.Extensions.CharacterData;

namespace Content;

/// <summary>
/// Tells where the parts of a body and their sockets are while a person stands or sits. The keys are the names that <see cref="Figure"/>
/// gives to these parts.
/// </summary>
internal static class Layouts
{
    /// <summary>Returns the positions of the head and the neck. They are the same while a person stands and sits.</summary>
    public static Dictionary<string, ValuePosition> OfHead(BodyRig rig) => new()
    {
        ["Head"] = new() { position = rig.Point("head/at") },
        ["Neck Socket"] = new() { position = rig.Point("neck/at") },
    };

    /// <summary>
    /// Returns the positions and angles of arms, legs and all sockets on the body, and the zones in which these sockets notice things.
    /// </summary>
    /// <param name="armPose">The name of the pose in the rig: "empty" for an arm that hangs down, or "holding".</param>
    /// <param name="legPose">The name of the pose in the rig: "standing" or "sitting".</param>
    public static Dictionary<string, ValueCollider> OfLimbs(BodyRig rig, string armPose, string legPose)
    {
        Dictionary<string, ValueCollider> layout = new() { ["Torso Socket"] = TorsoSocket(rig, legPose) };
        foreach (Side side in Enum.GetValues<Side>())
        {
            int outwards = (int)side; // -1 or 1: the sign of x on this side of the body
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

    /// <summary>Returns the socket for clothes, which is at the hips. It notices clothes from above the chin down to the feet.</summary>
    private static ValueCollider TorsoSocket(BodyRig rig, string legPose)
    {
        // Pixels below the hips.
        float top = rig.Pair("head/at").Y - 45;
        float bottom = rig.Pair($"leg/shoe/{legPose}").Y + 5;

        Rect zone = Board.Box(0, (top + bottom) / 2, width: 110, height: bottom - top);
        return At(default, angle: 0, zone);
    }

    /// <summary>Describes where a part is.</summary>
    /// <param name="position">In units from the part above.</param>
    /// <param name="angle">In degrees, counter-clockwise.</param>
    /// <param name="zone">In units from the position.</param>
    private static ValueCollider At(Vector2 position, float angle, Rect zone = default) =>
        new() { position = position, rotation = angle, center = zone.Center, size = zone.Size };
}
