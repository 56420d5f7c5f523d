using Framework.Actions;

namespace Framework.Custom;

/// <summary>Lies at a rod's tip: what hangs from there hangs straight down, however the rod is held, and a cord reaches to it.</summary>
[Saved]
public class FishingLine : Behaviour
{
    public Transform cord = null!; // one unit long
    public Transform end = null!;

    // It was down when the child left. Only where there are fish would anybody wind it up.
    protected override void Start()
    {
        if (Scenes.FindComponent<RodKeeper>() is not null || GetComponentAbove<ActionTransform>() is not { isOn: true } reel) return;
        reel.m_transform.Quietly(reel.Revert);
        reel.m_transform.Position.Halt(finish: true);
    }

    protected override void LateUpdate(float seconds)
    {
        if (Transform.Angle != 0) Transform.Angle = 0;
        float length = -end.LocalY;
        if (cord.LocalScale.Y != length) cord.LocalScale = new Vector3(1, length, 1);
    }
}
