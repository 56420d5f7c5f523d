namespace Framework.Actions;

/// <summary>The half of a property that one run uses. Without a property, a run takes no time.</summary>
internal readonly record struct RunTiming(float Duration, float Delay, Ease Ease)
{
    public static RunTiming Of(ActionBasicProperty? property, bool isExecute) =>
        property is null ? default
        : isExecute ? new(property.duration, property.inDelay, property.GetInEase())
        : new(property.duration, property.outDelay, property.GetOutEase());
}
