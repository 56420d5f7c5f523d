namespace Framework.Extensions;

/// <summary>
/// A level between two bounds. By itself it rises or sinks step by step, if its owner calls <see cref="Update"/> in every frame.
/// </summary>
public class SimpleContainer
{
    public float minimum;
    public float maximum;
    public float current; // the level; Current also keeps it between the bounds and raises events
    public float refillAmount; // by how much the level changes at each step; negative if it sinks
    public float refillPeriod; // seconds between two steps; 0 for no steps at all
    public float damp = 0.01f; // a level that is nearer to a bound than this counts as full or empty
    public float lastRefill; // the game time at which the last step was due, in seconds

    public event Action? OnFull; // raised only by setting Current, and not by the steps
    public event Action? OnEmpty; // raised only by setting Current, and not by the steps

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

    /// <summary>The level as a share, from 0 at the lower bound to 1 at the upper one.</summary>
    public float Percent => Maths.InverseLerp(minimum, maximum, current);

    public bool isEmpty => current < minimum + damp;

    public bool isFull => current > maximum - damp;

    /// <summary>
    /// Takes one step if it is due. The last step may go a little beyond the bound. While the level is at its bound, the steps that would
    /// be due add up; if it then leaves the bound, each of the next calls takes one of them.
    /// </summary>
    public void Update()
    {
        bool hasSteps = refillPeriod > 0 && refillAmount != 0;
        bool isAtBound = refillAmount > 0 ? isFull : isEmpty;
        bool isDue = Time.Now - lastRefill >= refillPeriod;
        if (!hasSteps || isAtBound || !isDue) return;
        lastRefill += refillPeriod;
        current += refillAmount;
    }
}
