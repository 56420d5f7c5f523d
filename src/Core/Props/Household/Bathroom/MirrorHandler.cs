namespace Framework.Custom;

/// <summary>A mirror that shows a plain picture in place of its reflection where memory is short.</summary>
[Saved]
public class MirrorHandler : Behaviour
{
    private const int LEAST_MEMORY = 600; // megabytes

    public GameObject? reflection;
    public GameObject? dummyObject;

    protected override void Start()
    {
        bool isShort = Platform.Current.MemoryMegabytes < LEAST_MEMORY;
        Destroy((isShort ? reflection : dummyObject).OrNone());
        if (isShort) dummyObject.OrNone()?.IsActiveSelf = true;
    }
}
