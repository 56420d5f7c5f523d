namespace Framework.Extensions;

/// <summary>
/// A level between two bounds, such as a supply that refills. If its owner calls <see cref="Update"/> in every frame, the level rises or
/// sinks step by step.
/// </summary>
/// <remarks>
/// To change the level, set <see cref="Current"/>, which keeps it between the bounds and raises events. The steps do neither.
/// </remarks>
public class SimpleContainer
{
    public float minimum;
    public float maximum;
    public float current; // the level
    public float refillAmount; // how much each step adds; negative to let the level sink
    public float refillPeriod; // seconds between two steps; 0 for no steps at all
    public float damp = 0.01f; // a level that is nearer to a bound than this counts as full or empty
    public float lastRefill; // the game time at which the last step was due, in seconds

    /// <summary>Somebody has set <see cref="Current"/> beyond the upper bound.</summary>
    public event Action? OnFull;

    /// <summary>Somebody has set <see cref="Current"/> beyond the lower bound.</summary>
    public event Action? OnEmpty;

    /// <summary>The level. If it is set beyond a bound, it becomes that bound.</summary>
    public float Current
    {
        get => current;
        set
        {
            current = Math.Max(minimum, Math.Min(value, maximum)); // Math.Clamp would throw if the bounds were the wrong way round
            if (value > maximum) OnFull?.Invoke();
            else if (value < minimum) OnEmpty?.Invoke();
        }
    }

    /// <summary>The level as a share, from 0 at the lower bound to 1 at the upper one.</summary>
    public float Percent => Maths.InverseLerp(minimum, maximum, current);

    public bool isEmpty => current < minimum + damp;

    public bool isFull => current > maximum - damp;

    /// <summary>
    /// Takes one step if it is due, and if the level isn't at its bound yet. The last step may go a little beyond the bound.
    /// </summary>
    public void Update()
    {
        bool hasSteps = refillPeriod > 0 && refillAmount != 0;
        bool isAtBound = refillAmount > 0 ? isFull : isEmpty;
        if (!hasSteps || isAtBound) return;

        bool isDue = Time.Now - lastRefill >= refillPeriod;
        if (!isDue) return;
        lastRefill += refillPeriod; // and not Time.Now: a level that was at its bound for long catches up, by one step at each call
        current += refillAmount;
    }
}
