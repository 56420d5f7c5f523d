using System.Globalization;

namespace Framework.Custom;

/// <summary>
/// Measures the width or the height of a collider for events that are wired to it, and can add a number to the result, multiply the two, or
/// the like.
/// </summary>
[Saved]
public class ColliderSizeCheck : Behaviour
{
    public Collider2D? colliderToCheck;
    public CheckType checkType;
    public MathOperation operation; // what is done to the measured size
    public float valueForOperation; // the operation's second number

    public enum CheckType
    {
        Size = 0,
        Extents = 1, // half the size
    }

    public enum MathOperation { None = 0, Add = 1, Substract = 2, Multiply = 3, Divide = 4, Mod = 5 }

    /// <summary>Returns the width in units, after the operation.</summary>
    public float GetXBounds() => Measure(size => size.X);

    /// <summary>Returns the height in units, after the operation.</summary>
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
            case MathOperation.Divide: return WarnOfZero("Division");
            case MathOperation.Mod: return WarnOfZero("Mod");
            default:
                Debug.LogWarning($"{GetType().Name} Operation {operation} not defined!", this);
                return value;
        }
    }

    private float WarnOfZero(string operation)
    {
        Debug.LogWarning($"{GetType().Name} {operation} by zero, result will be zero!", this);
        return 0;
    }

    private float Measure(Func<Vector3, float> getLength)
    {
        if (colliderToCheck == null)
        {
            Debug.LogWarning("Collider has not been assigned", this);
            return 0;
        }
        Bounds bounds = colliderToCheck.Bounds;
        return DoOperation(getLength(checkType == CheckType.Size ? bounds.Size : bounds.Extents));
    }
}
