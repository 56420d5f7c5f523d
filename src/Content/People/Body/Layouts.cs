using static Framework.Extensions.CharacterData;

namespace Content;

/// <summary>Where the parts that move between poses are, by their names, and where their sockets notice things.</summary>
internal static class Layouts
{
    public static Dictionary<string, ValuePosition> OfHead(Joints joints) => new()
    {
        ["Head"] = new() { position = joints.Point("head/at") },
        ["Neck Socket"] = new() { position = joints.Point("neck/at") },
    };

    /// <param name="isBent">The legs sit and the arms hold.</param>
    public static Dictionary<string, ValueCollider> OfLimbs(Joints joints, bool isBent)
    {
        (string legs, string arms) = isBent ? ("sitting", "holding") : ("standing", "empty");
        float above = -joints.Pair("head/at").Y;
        float below = joints.Pair($"leg/shoe/{legs}").Y;
        Dictionary<string, ValueCollider> layout = new()
        {
            ["Torso Socket"] = At(default, 0, Board.Box(0, (below - above) / 2 - 20, 110, above + below + 50)),
        };
        foreach (Side side in Enum.GetValues<Side>())
        {
            float outwards = (int)side;
            float rest = joints.Number("arm/rest") * outwards;
            layout[$"Arm {side}"] = At(joints.Point("arm/at", side), rest);
            layout[$"Leg {side}"] = At(joints.Point($"leg/{legs}", side), 0);

            // What is held stays upright, though the arm is a little off the body.
            layout[$"Hand {side} Socket"] =
                At(joints.Point($"arm/hand/{arms}", side), -rest, Board.Box(14 * outwards, 0, 44, 56));
            layout[$"Glove {side} Socket"] = At(
                joints.Point($"arm/glove/{arms}", side), joints.Angle($"arm/glove/{arms}", side), Board.Box(0, 0, 190, 110));
            layout[$"Shoe {side} Socket"] =
                At(joints.Point($"leg/shoe/{legs}", side), 0, Board.Box(-15 * outwards, -30, 130, 100));
        }
        return layout;
    }

    private static ValueCollider At(Vector2 position, float angle, Rect zone = default) =>
        new() { position = position, rotation = angle, center = zone.Center, size = zone.Size };
}
