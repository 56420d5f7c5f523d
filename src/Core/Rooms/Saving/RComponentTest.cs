namespace Framework.Core;

/// <summary>
/// A tool for developers, which no room of the game contains. Logs which of its <see cref="RComponent"/> references know their component
/// without a search.
/// </summary>
public class RComponentTest : Behaviour
{
    public RComponent[] Components = [];

    protected override void Start()
    {
        foreach (RComponent reference in Components) Debug.LogInfo(reference.FindStoredComponent(assetDatabase: null));
    }
}
