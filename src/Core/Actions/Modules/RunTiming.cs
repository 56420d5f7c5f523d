namespace Framework.Actions;

/// <summary>The times, in seconds, and the ease that one run of an effect uses, whether it executes or reverts.</summary>
internal readonly record struct RunTiming(float Duration, float Delay, Ease Ease)
{
    /// <param name="property">The timing of both directions, or null for a run that takes no time.</param>
    public static RunTiming Of(ActionBasicProperty? property, bool isExecute)
    {
        if (property is null) return default;
        return isExecute
            ? new RunTiming(property.duration, property.inDelay, property.GetInEase())
            : new RunTiming(property.duration, property.outDelay, property.GetOutEase());
    }
}
