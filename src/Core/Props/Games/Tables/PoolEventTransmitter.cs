namespace Framework.Custom;

/// <summary>Lets the clips that move the balls of a pool table call that table.</summary>
[Saved]
public class PoolEventTransmitter : Behaviour
{
    public PoolTable mainScript = null!;

    [NotSaved] public int currentSorting;

    /// <summary>Calls a method of the table that takes nothing.</summary>
    public void CallMethod(string methodName)
    {
        if (Registry.FindMethod(typeof(PoolTable), methodName) is { } method) Registry.Call(method, mainScript);
        else Log.Error($"{Transform.Path}: a pool table has no method '{methodName}'. Correct the clip that calls it.", this);
    }

    /// <summary>For the next <see cref="SetSortingBall"/>: a clip's call passes one value at most.</summary>
    public void SetSorting(int sortingOrder) => currentSorting = sortingOrder;

    public void SetSortingBall(int ballIndex) => mainScript.SetSortingForBall(ballIndex, currentSorting);
}
