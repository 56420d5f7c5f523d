// These components do nothing. Older files may hold them, and can be loaded only as long as the types exist. They are in no namespace,
// because their full names are part of the save format.

[Saved]
public class FrawmeworkEventMonoBehaviourTest : Behaviour
{
    public FrameworkEventListener? listener;
    public int test;
}

[Saved]
public class TestCrossScene : Behaviour
{
    public CrossSceneReference? crossSceneReference;
}

[Saved]
public class LoadScenes : Behaviour
{
    public List<SceneInfo> scenes = [];

    [Saved]
    public struct SceneInfo
    {
        public string? name;
        public bool shouldLoad;
    }
}
