using Framework.Actions;

namespace Framework.Custom;

/// <summary>
/// The line of a fishing rod. It lies at the rod's tip, hangs straight down however the rod is held, and its cord always reaches to its
/// end.
/// </summary>
[Saved]
public class FishingLine : Behaviour
{
    public Transform cord = null!; // the picture of the cord, which is one unit long
    public Transform end = null!; // the hook at the lower end, which the rod's reel moves up and down

    protected override void Start()
    {
        // The line may have been down when the child left the room. A RodKeeper would reel it in, but only places with fish have one.
        if (Scenes.FindComponent<RodKeeper>() is not null) return;
        if (GetComponentAbove<ActionTransform>() is { isOn: true } reel) ReelInAtOnce(reel);
    }

    protected override void LateUpdate(float seconds)
    {
        // Both are written only if they differ, because each write costs time in every frame.
        if (Transform.Angle != 0) Transform.Angle = 0;
        float length = -end.LocalY;
        if (cord.LocalScale.Y != length) cord.LocalScale = new Vector3(1, length, 1);
    }

    private static void ReelInAtOnce(ActionTransform reel)
    {
        reel.m_transform.Quietly(reel.Revert);
        reel.m_transform.Position.Halt(finish: true);
    }
}
