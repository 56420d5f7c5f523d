namespace Engine;

/// <summary>The layers that objects lie on: their numbers, their names, and which of them meet.</summary>
public static class LayerTable
{
    public const int Count = 32;

    // Objects are saved with these numbers.
    public const int Default = 0, TransparentFx = 1, IgnoreRaycast = 2, Water = 4, UI = 5;
    public const int Floor = 8, FloorCharacter = 9, NonFloor = 10, IgnoreBounds = 11, Zone = 12;
    public const int CharacterInteractive = 13, ObjectInteractive = 14, BigObjectInteractive = 15, ObjectWithSelf = 16;

    private static readonly string[] Names =
    [
        "Default", "Transparent_Fx", "Ignore Raycast", "", "Water", "UI", "", "",
        "L_FLOOR", "L_FLOOR_CHARACTER", "L_NON_FLOOR", "L_IGNOREBOUNDS", "L_ZONE",
        "L_CHARACTER_INTERACTIVE", "L_OBJECT_INTERACTIVE", "L_BIG_OBJECT_INTERACTIVE", "L_OBJECT_WITH_SELF",
    ];

    private static readonly LayerMask[] Matrix = BuildMatrix();

    /// <summary>The number of the layer of that name, or −1.</summary>
    public static int NumberOf(string name) => name.Length == 0 ? -1 : Array.IndexOf(Names, name);

    /// <summary>The layer's name, or "" if it has none.</summary>
    public static string NameOf(int layer) => layer >= 0 && layer < Names.Length ? Names[layer] : "";

    /// <summary>The layers that a collider on this one bumps into and notices.</summary>
    public static LayerMask CollisionMaskOf(int layer) => Matrix[layer];

    public static bool Meet(int layer, int other) => Matrix[layer].Contains(other);

    /// <summary>Things and people meet what they can stand on, but not each other. Any other two layers meet.</summary>
    private static LayerMask[] BuildMatrix()
    {
        var matrix = new LayerMask[Count];
        Array.Fill(matrix, LayerMask.Everything);
        MeetsOnly(CharacterInteractive, LayerMask.Of(Default, Floor, FloorCharacter, NonFloor));
        MeetsOnly(ObjectInteractive, LayerMask.Of(Default, Floor, NonFloor));
        MeetsOnly(BigObjectInteractive, LayerMask.Of(Default, Floor, NonFloor));
        MeetsOnly(ObjectWithSelf, LayerMask.Of(ObjectWithSelf));
        return matrix;

        void MeetsOnly(int layer, LayerMask others)
        {
            matrix[layer] = others;
            for (var other = 0; other < Count; other++)
            {
                if (!others.Contains(other)) matrix[other] &= ~LayerMask.Of(layer);
            }
        }
    }
}
