// Components without behaviour that the family's files may hold. Their full names are part of the save format.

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
