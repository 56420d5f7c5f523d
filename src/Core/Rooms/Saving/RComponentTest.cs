namespace Framework.Core;

/// <summary>For developers: logs what each of its references finds without the asset database.</summary>
public class RComponentTest : Behaviour
{
    public RComponent[] Components = [];

    protected override void Start()
    {
        foreach (RComponent reference in Components) Debug.LogInfo(reference.FindStoredComponent(null));
    }
}
