namespace Engine;

/// <summary>The layers that objects lie on: their numbers, their names, and which of them meet.</summary>
public static class LayerTable
{
    public const int COUNT = 32;

    // Objects are saved with these numbers.
    public const int DEFAULT = 0;
    public const int TRANSPARENT_FX = 1;
    public const int IGNORE_RAYCAST = 2;
    public const int WATER = 4;
    public const int UI = 5;
    public const int FLOOR = 8;
    public const int FLOOR_CHARACTER = 9;
    public const int NON_FLOOR = 10;
    public const int IGNORE_BOUNDS = 11;
    public const int ZONE = 12;
    public const int CHARACTER_INTERACTIVE = 13;
    public const int OBJECT_INTERACTIVE = 14;
    public const int BIG_OBJECT_INTERACTIVE = 15;
    public const int OBJECT_WITH_SELF = 16;

    private static readonly string[] _names =
    [
        "Default", "Transparent_Fx", "Ignore Raycast", "", "Water", "UI", "", "",
        "L_FLOOR", "L_FLOOR_CHARACTER", "L_NON_FLOOR", "L_IGNOREBOUNDS", "L_ZONE",
        "L_CHARACTER_INTERACTIVE", "L_OBJECT_INTERACTIVE", "L_BIG_OBJECT_INTERACTIVE", "L_OBJECT_WITH_SELF",
    ];

    private static readonly LayerMask[] _matrix = BuildMatrix();

    /// <summary>The number of the layer of that name, or −1.</summary>
    public static int NumberOf(string name) => name.Length == 0 ? -1 : Array.IndexOf(_names, name);

    /// <summary>The layer's name, or "" if it has none.</summary>
    public static string NameOf(int layer) => layer >= 0 && layer < _names.Length ? _names[layer] : "";

    /// <summary>The layers that a collider on this one bumps into and notices.</summary>
    public static LayerMask CollisionMaskOf(int layer) => _matrix[layer];

    public static bool DoCollide(int layer, int other) => _matrix[layer].Contains(other);

    /// <summary>Things and people meet what they can stand on, but not each other. Any other two layers meet.</summary>
    private static LayerMask[] BuildMatrix()
    {
        var matrix = new LayerMask[COUNT];
        Array.Fill(matrix, LayerMask.Everything);
        CollidesOnlyWith(CHARACTER_INTERACTIVE, LayerMask.Of(DEFAULT, FLOOR, FLOOR_CHARACTER, NON_FLOOR));
        CollidesOnlyWith(OBJECT_INTERACTIVE, LayerMask.Of(DEFAULT, FLOOR, NON_FLOOR));
        CollidesOnlyWith(BIG_OBJECT_INTERACTIVE, LayerMask.Of(DEFAULT, FLOOR, NON_FLOOR));
        CollidesOnlyWith(OBJECT_WITH_SELF, LayerMask.Of(OBJECT_WITH_SELF));
        return matrix;

        void CollidesOnlyWith(int layer, LayerMask others)
        {
            matrix[layer] = others;
            for (var other = 0; other < COUNT; other++)
            {
                if (!others.Contains(other)) matrix[other] &= ~LayerMask.Of(layer);
            }
        }
    }
}
