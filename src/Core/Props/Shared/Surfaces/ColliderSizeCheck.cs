using System.Globalization;

namespace Framework.Custom;

/// <summary>For wiring that depends on how large a thing is: measures its collider, and can reckon with the result.</summary>
[Saved]
public class ColliderSizeCheck : Behaviour
{
    public Collider2D? colliderToCheck;
    public CheckType checkType;
    public MathOperation operation;
    public float valueForOperation;

    /// <summary>Extents are half the size.</summary>
    public enum CheckType { Size = 0, Extents = 1 }

    public enum MathOperation { None = 0, Add = 1, Substract = 2, Multiply = 3, Divide = 4, Mod = 5 }

    public float GetXBounds() => Measure(size => size.X);

    public float GetYBounds() => Measure(size => size.Y);

    public string GetXBoundsString() => GetXBounds().ToString(CultureInfo.InvariantCulture);

    public string GetYBoundsString() => GetYBounds().ToString(CultureInfo.InvariantCulture);

    public void SetCollider(Collider2D? collider) => colliderToCheck = collider;

    public float DoOperation(float value)
    {
        switch (operation)
        {
            case MathOperation.None: return value;
            case MathOperation.Add: return value + valueForOperation;
            case MathOperation.Substract: return value - valueForOperation;
            case MathOperation.Multiply: return value * valueForOperation;
            case MathOperation.Divide when valueForOperation != 0: return value / valueForOperation;
            case MathOperation.Mod when valueForOperation != 0: return value % valueForOperation;
            case MathOperation.Divide: return Zero("Division");
            case MathOperation.Mod: return Zero("Mod");
            default:
                Debug.LogWarning($"{GetType().Name} Operation {operation} not defined!", this);
                return value;
        }
    }

    private float Zero(string operation)
    {
        Debug.LogWarning($"{GetType().Name} {operation} by zero, result will be zero!", this);
        return 0;
    }

    private float Measure(Func<Vector3, float> along)
    {
        if (colliderToCheck == null)
        {
            Debug.LogWarning("Collider has not been assigned", this);
            return 0;
        }
        Bounds bounds = colliderToCheck.Bounds;
        return DoOperation(along(checkType == CheckType.Size ? bounds.Size : bounds.Extents));
    }
}
