namespace Framework.Core;

/// <summary>Makes objects appear one after another, such as the buttons of a keypad.</summary>
public class AnimationChainEnableElements : Behaviour
{
    public GameObject[] gameObjectsToEnable = []; // in the order in which they appear
    public float elementsPerSecond;

    private Routine? _appearing;

    protected override void WhenEnabled()
    {
        foreach (GameObject element in gameObjectsToEnable) element.IsActiveSelf = false;
        _appearing = StartRoutine(IE_Enable());
    }

    protected override void WhenDisabled() => StopRoutine(_appearing);

    private IEnumerator IE_Enable()
    {
        foreach (GameObject element in gameObjectsToEnable)
        {
            element.IsActiveSelf = true;
            yield return Wait.Seconds(1 / elementsPerSecond);
        }
    }
}
