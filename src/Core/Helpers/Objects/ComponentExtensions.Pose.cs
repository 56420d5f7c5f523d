namespace Framework.Utility;

// Single coordinates, angles about z, scale and parent, straight from an object or any component on it.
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

    public static void SetLocalScale(this Component self, float s) => self.Transform.LocalScale = new Vector3(s);

    public static void SetLocalScale(this Component self, Vector2 v) => self.Transform.LocalScale = v.WithZ(1);

    /// <summary>The z of the scale becomes 1, whatever is given.</summary>
    public static void SetLocalScale(this Component self, Vector3 v) => self.SetLocalScale(v.XY());

    /// <summary>Whether it is on the target's object or anywhere below it.</summary>
    public static bool IsChildOf(this SceneObject self, SceneObject? target) => self.Transform.IsChildOf(target?.Transform);

    public static bool HasParent(this SceneObject? self) => self != null && self.Transform.Parent != null;

    /// <summary>Keeps its place in the world; without a parent it becomes a root of its scene.</summary>
    public static void SetParent(this SceneObject self, SceneObject? parent) => self.Transform.SetParent(parent?.Transform);

    public static void SetNullParent(this SceneObject self) => self.Transform.SetParent(null);
}
