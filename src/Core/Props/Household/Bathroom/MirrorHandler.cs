namespace Framework.Custom;

/// <summary>A mirror that shows a plain picture in place of its reflection on a device with little memory.</summary>
[Saved]
public class MirrorHandler : Behaviour
{
    private const int MEGABYTES_FOR_REFLECTION = 600;

    public GameObject? reflection;
    public GameObject? dummyObject; // the plain picture, hidden at first

    protected override void Start()
    {
        if (Platform.Current.MemoryMegabytes >= MEGABYTES_FOR_REFLECTION)
        {
            Destroy(dummyObject.OrNone());
            return;
        }
        Destroy(reflection.OrNone());
        dummyObject.OrNone()?.IsActiveSelf = true;
    }
}
