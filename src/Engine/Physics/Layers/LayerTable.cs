namespace Engine;

/// <summary>
/// The layers of objects: their numbers, their names, and which of them collide. Every object is on one layer
/// (<see cref="GameObject.Layer"/>).
/// </summary>
public static class LayerTable
{
    public const int COUNT = 32;

    // Objects are saved with these numbers, so they must not change.
    public const int DEFAULT = 0;
    public const int TRANSPARENT_FX = 1; // other pictures that don't count as part of an object's size
    public const int IGNORE_RAYCAST = 2;
    public const int WATER = 4;
    public const int UI = 5; // what covers a part of the room for a while, such as an open page
    public const int FLOOR = 8;
    public const int FLOOR_CHARACTER = 9; // surfaces on which people can stand, but no things
    public const int NON_FLOOR = 10; // other surfaces on which things lie, such as tables and shelves
    public const int IGNORE_BOUNDS = 11; // pictures that don't count as part of an object's size, such as a beam of light
    public const int ZONE = 12; // areas that a carried thing looks for, such as those of sockets. Things and people don't collide with them
    public const int CHARACTER_INTERACTIVE = 13; // people
    public const int OBJECT_INTERACTIVE = 14; // things that a finger can carry, except people
    public const int BIG_OBJECT_INTERACTIVE = 15; // large things that a finger can carry; they collide with the same layers as small ones
    public const int OBJECT_WITH_SELF = 16; // things that collide only with each other, such as fish and balls

    private static readonly string[] _names = CreateNames();

    /// <summary>For each layer, the layers with which it collides.</summary>
    private static readonly LayerMask[] _matrix = CreateMatrix();

    /// <summary>Returns the number of the layer with that name, or −1.</summary>
    public static int NumberOf(string name) => name.Length == 0 ? -1 : Array.IndexOf(_names, name);

    /// <summary>Returns the layer's name, or "" if it has none.</summary>
    public static string NameOf(int layer) => layer is >= 0 and < COUNT ? _names[layer] : "";

    /// <summary>Returns the layers whose colliders touch those of the given layer, or are noticed by its triggers.</summary>
    public static LayerMask CollisionMaskOf(int layer) => _matrix[layer];

    /// <summary>Returns whether colliders on these two layers touch, or notice each other if one is a trigger.</summary>
    public static bool DoCollide(int layer, int other) => _matrix[layer].Contains(other);

    private static string[] CreateNames()
    {
        var names = new string[COUNT];
        Array.Fill(names, "");
        names[DEFAULT] = "Default";
        names[TRANSPARENT_FX] = "Transparent_Fx";
        names[IGNORE_RAYCAST] = "Ignore Raycast";
        names[WATER] = "Water";
        names[UI] = "UI";
        names[FLOOR] = "L_FLOOR";
        names[FLOOR_CHARACTER] = "L_FLOOR_CHARACTER";
        names[NON_FLOOR] = "L_NON_FLOOR";
        names[IGNORE_BOUNDS] = "L_IGNOREBOUNDS";
        names[ZONE] = "L_ZONE";
        names[CHARACTER_INTERACTIVE] = "L_CHARACTER_INTERACTIVE";
        names[OBJECT_INTERACTIVE] = "L_OBJECT_INTERACTIVE";
        names[BIG_OBJECT_INTERACTIVE] = "L_BIG_OBJECT_INTERACTIVE";
        names[OBJECT_WITH_SELF] = "L_OBJECT_WITH_SELF";
        return names;
    }

    /// <summary>Things and people collide with what they can stand on, but not with each other. Any other two layers collide.</summary>
    private static LayerMask[] CreateMatrix()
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
