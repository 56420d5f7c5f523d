namespace Framework.Custom;

/// <summary>
/// Passes calls from an animation on to a pool table. The animation moves the balls, and can call only components on the balls' own object,
/// which this one is.
/// </summary>
[Saved]
public class PoolEventTransmitter : Behaviour
{
    public PoolTable mainScript = null!;

    [NotSaved] public int currentSorting; // sorting order for the next ball

    /// <summary>Calls a method of the table that has no parameters.</summary>
    public void CallMethod(string methodName)
    {
        if (Registry.FindMethod(typeof(PoolTable), methodName) is { } method) Registry.Call(method, mainScript);
        else Log.Error($"{Transform.Path}: a pool table has no method '{methodName}'. Correct the clip that calls it.", this);
    }

    /// <summary>
    /// Keeps a sorting order for the call of <see cref="SetSortingBall"/> that follows. An animation can pass only one value in each call.
    /// </summary>
    public void SetSorting(int sortingOrder) => currentSorting = sortingOrder;

    public void SetSortingBall(int ballIndex) => mainScript.SetSortingForBall(ballIndex, currentSorting);
}
