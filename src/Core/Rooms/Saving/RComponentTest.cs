namespace Framework.Core;

/// <summary>A tool for developers. Logs which components a few references find without the asset database.</summary>
public class RComponentTest : Behaviour
{
    public RComponent[] Components = [];

    protected override void Start()
    {
        foreach (RComponent reference in Components) Debug.LogInfo(reference.FindStoredComponent(null));
    }
}
