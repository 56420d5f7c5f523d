namespace Framework.Extensions;

/// <summary>A level between two bounds that refills itself step by step; its owner updates it in every frame.</summary>
public class SimpleContainer
{
    public float minimum;
    public float maximum;
    public float current;
    public float refillAmount; // a step; negative to drain it
    public float refillPeriod; // seconds; 0 for never
    public float damp = 0.01f; // so near a bound it counts as full or empty
    public float lastRefill; // game time

    public event Action? OnFull;
    public event Action? OnEmpty;

    /// <summary>Kept within the bounds, and told when it would pass them.</summary>
    public float Current
    {
        get => current;
        set
        {
            current = Math.Max(minimum, Math.Min(value, maximum));
            if (value > maximum) OnFull?.Invoke();
            else if (value < minimum) OnEmpty?.Invoke();
        }
    }

    public float Percent => Maths.InverseLerp(minimum, maximum, current);

    public bool isEmpty => current < minimum + damp;

    public bool isFull => current > maximum - damp;

    /// <summary>One step at most. One that begins late catches up, a step a frame.</summary>
    public void Update()
    {
        bool isAtItsEnd = refillAmount > 0 ? isFull : isEmpty;
        if (refillPeriod <= 0 || refillAmount == 0 || isAtItsEnd || Time.Now - lastRefill < refillPeriod) return;
        lastRefill += refillPeriod;
        current += refillAmount;
    }
}
