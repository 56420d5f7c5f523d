using System.Globalization;

namespace Framework.Custom;

/// <summary>
/// Measures the width or the height of a collider for events that are wired to it, and can do one calculation with the result.
/// </summary>
[Saved]
public class ColliderSizeCheck : Behaviour
{
    public Collider2D? colliderToCheck;
    public CheckType checkType;
    public MathOperation operation; // what is done to the measured size
    public float valueForOperation; // the operation's second number

    /// <summary>What is measured.</summary>
    public enum CheckType
    {
        Size = 0,
        Extents = 1, // half the size
    }

    public enum MathOperation { None = 0, Add = 1, Substract = 2, Multiply = 3, Divide = 4, Mod = 5 }

    /// <summary>Returns the width in units, or half of it, after the operation.</summary>
    public float GetXBounds() => Measure(size => size.X);

    /// <summary>Returns the height in units, or half of it, after the operation.</summary>
    public float GetYBounds() => Measure(size => size.Y);

    public string GetXBoundsString() => GetXBounds().ToString(CultureInfo.InvariantCulture);

    public string GetYBoundsString() => GetYBounds().ToString(CultureInfo.InvariantCulture);

    public void SetCollider(Collider2D? collider) => colliderToCheck = collider;

    /// <summary>Does the operation with a number.</summary>
    public float DoOperation(float value)
    {
        bool isByZero = valueForOperation == 0;
        switch (operation)
        {
            case MathOperation.None: return value;
            case MathOperation.Add: return value + valueForOperation;
            case MathOperation.Substract: return value - valueForOperation;
            case MathOperation.Multiply: return value * valueForOperation;
            case MathOperation.Divide: return isByZero ? WarnOfZero("Division") : value / valueForOperation;
            case MathOperation.Mod: return isByZero ? WarnOfZero("Mod") : value % valueForOperation;
            default:
                Debug.LogWarning($"{GetType().Name} Operation {operation} not defined!", this);
                return value;
        }
    }

    /// <returns>The result of a division by zero, which is zero.</returns>
    private float WarnOfZero(string operationName)
    {
        Debug.LogWarning($"{GetType().Name} {operationName} by zero, result will be zero!", this);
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
