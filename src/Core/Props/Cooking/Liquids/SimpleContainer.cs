namespace Framework.Extensions;

/// <summary>A level that rises or sinks between two bounds, step by step. Its owner calls <see cref="Update"/> in every frame.</summary>
public class SimpleContainer
{
    public float minimum;
    public float maximum;
    public float current;
    public float refillAmount; // by how much the level changes at each step; negative to drain it
    public float refillPeriod; // seconds between two steps; 0 for no steps at all
    public float damp = 0.01f; // a level that is nearer to a bound than this counts as full or empty
    public float lastRefill; // the game time of the last step, in seconds

    public event Action? OnFull;
    public event Action? OnEmpty;

    /// <summary>The level. Set beyond a bound, it stays at the bound, and raises <see cref="OnFull"/> or <see cref="OnEmpty"/>.</summary>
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

    /// <summary>Takes the next step if it is due. Of several steps that are due, this takes one; the next calls take the others.</summary>
    public void Update()
    {
        bool changesByItself = refillPeriod > 0 && refillAmount != 0;
        bool isAtItsEnd = refillAmount > 0 ? isFull : isEmpty;
        bool isDue = Time.Now - lastRefill >= refillPeriod;
        if (!changesByItself || isAtItsEnd || !isDue) return;
        lastRefill += refillPeriod;
        current += refillAmount;
    }
}
