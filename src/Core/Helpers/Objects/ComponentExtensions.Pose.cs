namespace Framework.Utility;

// Short forms to read and set the position, angle, scale and parent of an object, through the object itself or any of its components.
// Positions are in units and angles in degrees. Those with "Local" in their name are measured from the parent, all others in the world.
public static partial class ComponentExtensions
{
    public static float GetXPosition(this SceneObject self) => self.Transform.X;

    public static void SetXPosition(this SceneObject self, float value) => self.Transform.X = value;

    public static float GetYPosition(this SceneObject self) => self.Transform.Y;

    public static void SetYPosition(this SceneObject self, float value) => self.Transform.Y = value;

    public static float GetZPosition(this SceneObject self) => self.Transform.Z;

    public static void SetZPosition(this SceneObject self, float value) => self.Transform.Z = value;

    public static float GetRotation(this SceneObject self) => self.Transform.Angle;

    public static void SetRotation(this SceneObject self, float degrees) => self.Transform.Angle = degrees;

    public static void SetPositionAndRotation(this Component self, Vector3 position, float degrees)
    {
        self.Transform.Position = position;
        self.Transform.Angle = degrees;
    }

    public static float GetLocalXPosition(this SceneObject self) => self.Transform.LocalX;

    public static void SetLocalXPosition(this SceneObject self, float value) => self.Transform.LocalX = value;

    public static float GetLocalYPosition(this SceneObject self) => self.Transform.LocalY;

    public static void SetLocalYPosition(this SceneObject self, float value) => self.Transform.LocalY = value;

    public static float GetLocalZPosition(this SceneObject self) => self.Transform.LocalZ;

    public static void SetLocalZPosition(this SceneObject self, float value) => self.Transform.LocalZ = value;

    public static float GetLocalRotation(this SceneObject self) => self.Transform.LocalAngle;

    public static void SetLocalRotation(this SceneObject self, float degrees) => self.Transform.LocalAngle = degrees;

    public static void SetLocalPositionAndRotation(this Component self, Vector3 position, float degrees)
    {
        self.Transform.LocalPosition = position;
        self.Transform.LocalAngle = degrees;
    }

    public static void SetLocalPositionAndRotation(this Component self, float x, float y, float z, float degrees) =>
        self.SetLocalPositionAndRotation(new Vector3(x, y, z), degrees);

    public static void SetLocalScale(this Component self, float scale) => self.Transform.LocalScale = new Vector3(scale);

    public static void SetLocalScale(this Component self, Vector2 scale) => self.Transform.LocalScale = scale.WithZ(1);

    /// <summary>Sets the scale to the given x and y. Its z always becomes 1.</summary>
    public static void SetLocalScale(this Component self, Vector3 scale) => self.SetLocalScale(scale.XY());

    /// <summary>Returns whether something is on the target's object or on one of its descendants.</summary>
    public static bool IsChildOf(this SceneObject self, SceneObject? target) => self.Transform.IsChildOf(target?.Transform);

    public static bool HasParent(this SceneObject? self) => self != null && self.Transform.Parent != null;

    /// <summary>
    /// Gives an object another parent. It stays where it is in the world. Without a parent, it becomes a root of its scene.
    /// </summary>
    public static void SetParent(this SceneObject self, SceneObject? parent) => self.Transform.SetParent(parent?.Transform);

    /// <summary>Makes an object a root of its scene. It stays where it is in the world.</summary>
    public static void SetNullParent(this SceneObject self) => self.Transform.SetParent(null);
}
