namespace Framework.Utility;

/// <summary>The names of the physics layers. Each object is on one of them, which decides what it collides with.</summary>
public static class LayerMaskNames
{
    public const string DEFAULT = "Default";
    public const string TRANSPARENTFX = "Transparent_Fx";
    public const string IGNORE_RAYCAST = "Ignore Raycast";
    public const string WATER = "Water";
    public const string UI = "UI";
    public const string L_FLOOR = "L_FLOOR";
    public const string L_FLOOR_CHARACTER = "L_FLOOR_CHARACTER";
    public const string L_NON_FLOOR = "L_NON_FLOOR";
    public const string L_IGNOREBOUNDS = "L_IGNOREBOUNDS";
    public const string L_ZONE = "L_ZONE";
    public const string L_CHARACTER_INTERACTIVE = "L_CHARACTER_INTERACTIVE";
    public const string L_OBJECT_INTERACTIVE = "L_OBJECT_INTERACTIVE";
    public const string L_BIGOBJECT_INTERACTIVE = "L_BIG_OBJECT_INTERACTIVE";
    public const string L_OBJECT_WITH_SELF = "L_OBJECT_WITH_SELF";
}
