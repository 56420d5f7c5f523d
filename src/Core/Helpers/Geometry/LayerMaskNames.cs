namespace Framework.Utility;

/// <summary>
/// The names of the physics layers. Each object is on one of them, which decides what it collides with: see <see cref="LayerTable"/>, where
/// these names are given to the layers.
/// </summary>
public static class LayerMaskNames
{
    public const string DEFAULT = "Default";
    public const string TRANSPARENTFX = "Transparent_Fx";
    public const string IGNORE_RAYCAST = "Ignore Raycast";
    public const string WATER = "Water";
    public const string UI = "UI";
    public const string L_FLOOR = "L_FLOOR";
    public const string L_FLOOR_CHARACTER = "L_FLOOR_CHARACTER"; // surfaces on which people can stand, but no things
    public const string L_NON_FLOOR = "L_NON_FLOOR"; // other surfaces on which things lie, such as tables and shelves
    public const string L_IGNOREBOUNDS = "L_IGNOREBOUNDS"; // pictures that don't count as part of an object's size
    public const string L_ZONE = "L_ZONE"; // areas that a carried thing looks for, such as those of sockets
    public const string L_CHARACTER_INTERACTIVE = "L_CHARACTER_INTERACTIVE"; // people
    public const string L_OBJECT_INTERACTIVE = "L_OBJECT_INTERACTIVE"; // things that a finger can carry, except people
    public const string L_BIGOBJECT_INTERACTIVE = "L_BIG_OBJECT_INTERACTIVE"; // large things that a finger can carry
    public const string L_OBJECT_WITH_SELF = "L_OBJECT_WITH_SELF"; // things that collide only with each other
}
