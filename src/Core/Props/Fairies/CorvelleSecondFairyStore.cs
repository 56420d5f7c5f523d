using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A chest out of which a fairy flies, in loops through the room and home again. Meanwhile all that lies on its floor trembles,
/// rises and hovers.
/// </summary>
[Saved]
public sealed partial class CorvelleSecondFairyStore : Prop
{
    private const int WANDERS = 10; // points of her road
    private const float SECONDS_A_STRETCH = 0.4f; // from each point to the next

    // Where she flies, in the world.
    public Vector2 minMaxX;
    public Vector2 minMaxY;
    public ActionGameObjectAnimator chest = null!; // she comes out of its middle, and its box takes the touches
    public Transform fairy = null!; // drawn facing left, with her wings and a line
    public List<DraggableWithCoroutines> floatingItemList = []; // in a file it is always empty
    public ParticleSystemEntity magicEndPouf = null!;
    public ActionAudioControl fairyDust = null!;

    private Routine? _flight;

    protected override void Start()
    {
        BeforeSave(Runner_OnUnfocus);
        BeforeFetching(who => SetFree(who.GetComponent<Draggable>()));
        ManagerRunner? runner = ManagerRunner.FindManagerRunner();
        runner?.OnUnfocus += Runner_OnUnfocus;
        WhenGone(() => runner?.OnUnfocus -= Runner_OnUnfocus);
        WhenGone(ClearFloatingItems);
    }

    /// <summary>The chest is open. If she is out already, nothing happens.</summary>
    public void FlyAround()
    {
        if (_flight is not null) return;
        fairyDust.Execute();
        fairy.GameObject.IsActiveSelf = true;
        ActionGameObjectAnimator wings = fairy.GetRequiredComponent<ActionGameObjectAnimator>();
        wings.ResetAnimation(updateVisualState: true);
        wings.Execute();
        _flight = StartRoutine(FlyAnimation(fairy, GenerateRoad(fairy)));
        StartFloatingItems();
    }

    private List<Vector2> GenerateRoad(Transform fairy)
    {
        List<Vector2> road = WanderingRoad.Generate(fairy.PositionXY, WANDERS, minMaxX, minMaxY);
        SetLineRendererToPoints(fairy, road);
        return road;
    }

    private static void SetLineRendererToPoints(Transform fairy, List<Vector2> points) =>
        fairy.GetRequiredComponent<LineRenderer>().SetPoints([.. points.Select(point => point.WithZ(0))]);

    private IEnumerator FlyAnimation(Transform fairy, List<Vector2> points)
    {
        float left = 0;
        foreach (Vector2 end in points)
        {
            Vector2 begin = fairy.PositionXY;
            fairy.LocalScale = new Vector3(begin.X < end.X ? -1 : 1, 1, 1);
            for (left += SECONDS_A_STRETCH; left > 0;)
            {
                yield return Wait.NextFrame;
                left -= Time.Delta;
                fairy.Position = Vector2.Lerp(begin, end, Maths.Clamp01(1 - left / SECONDS_A_STRETCH)).WithZ(0);
            }
        }
        fairy.PositionXY = points[^1];
        EndFlight();
    }

    private void EndFlight()
    {
        ShutChest();
        ClearFloatingItems();
        magicEndPouf.Play();
        _flight = null;
    }

    // Also a chest that is just opening: saved so, it would never shut again.
    private void ShutChest()
    {
        fairy.GameObject.IsActiveSelf = false;
        fairyDust.Revert();
        chest.ResetAnimation(updateVisualState: true);
        chest.GetComponent<BoxCollider2D>()?.IsEnabled = true;
    }

    /// <summary>The game pauses, or the child leaves. After a pause, the chest can be opened anew.</summary>
    private void Runner_OnUnfocus()
    {
        if (_flight is null) ShutChest();
        else EndFlight();
        fairy.PositionXY = chest.Transform.PositionXY;
    }
}
