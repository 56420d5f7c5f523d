namespace Framework.Core;

/// <summary>Brings its objects in one after the other.</summary>
public class AnimationChainEnableElements : Behaviour
{
    public GameObject[] gameObjectsToEnable = [];
    public float elementsPerSecond;

    private Routine? _chain;

    protected override void WhenEnabled()
    {
        foreach (GameObject element in gameObjectsToEnable) element.IsActiveSelf = false;
        _chain = StartRoutine(IE_Enable());
    }

    protected override void WhenDisabled() => StopRoutine(_chain);

    private IEnumerator IE_Enable()
    {
        foreach (GameObject element in gameObjectsToEnable)
        {
            element.IsActiveSelf = true;
            yield return Wait.Seconds(1 / elementsPerSecond);
        }
    }
}
