using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A chest out of which a fairy flies, in loops through the room and home again. Until she is home, all that lies on the floor of the room
/// floats in the air.
/// </summary>
[Saved]
public sealed partial class CorvelleSecondFairyStore : Prop
{
    private const int WANDERINGS = 10; // random points that her way leads past
    private const float SECONDS_TO_NEXT_POINT = 0.4f; // of her way

    public Vector2 minMaxX; // the left and the right end of the part of the world in which she flies
    public Vector2 minMaxY; // the lower and the upper end of that part
    public ActionGameObjectAnimator chest = null!; // the film in which the chest opens; its collider takes the touches on the chest
    public Transform fairy = null!; // faces left; on the same object are the film of her wings and the line that traces her way
    public List<DraggableWithCoroutines> floatingItemList = []; // always empty in a save, since every flight ends before
    public ParticleSystemEntity magicEndPouf = null!; // is seen at the chest when she is home
    public ActionAudioControl fairyDust = null!; // the sound of her flight

    private Routine? _flight;

    protected override void Start()
    {
        BeforeSave(EndMagic);
        BeforeFetching(person => LetFall(person.GetComponent<Draggable>()));
        ManagerRunner? runner = ManagerRunner.FindManagerRunner();
        runner?.OnUnfocus += EndMagic;
        WhenGone(() => runner?.OnUnfocus -= EndMagic);
        WhenGone(EndSpell);
    }

    /// <summary>Sends the fairy out of the open chest. If she is out already, nothing happens.</summary>
    public void FlyAround()
    {
        if (_flight is not null) return;
        fairyDust.Execute();
        fairy.GameObject.IsActiveSelf = true;
        ActionGameObjectAnimator wings = fairy.GetRequiredComponent<ActionGameObjectAnimator>();
        wings.ResetAnimation(updateVisualState: true);
        wings.Execute();

        List<Vector2> way = WanderingPath.Generate(home: fairy.PositionXY, WANDERINGS, minMaxX, minMaxY);
        fairy.GetRequiredComponent<LineRenderer>().SetPoints([.. way.Select(point => point.WithZ(0))]);
        _flight = StartRoutine(IE_Fly(way));
        CastSpell();
    }

    private IEnumerator IE_Fly(List<Vector2> way)
    {
        float secondsLeft = 0; // to the next point; a rest below 0 makes the way to the point after that shorter
        foreach (Vector2 end in way)
        {
            Vector2 start = fairy.PositionXY;
            bool fliesRight = start.X < end.X;
            fairy.LocalScale = new Vector3(fliesRight ? -1 : 1, 1, 1);
            secondsLeft += SECONDS_TO_NEXT_POINT;
            while (secondsLeft > 0)
            {
                yield return Wait.NextFrame;
                secondsLeft -= Time.Delta;
                float progress = Maths.Clamp01(1 - secondsLeft / SECONDS_TO_NEXT_POINT);
                fairy.Position = Vector2.Lerp(start, end, progress).WithZ(0);
            }
        }
        fairy.PositionXY = way[^1];
        EndFlight();
    }

    private void EndFlight()
    {
        ShutChest();
        StopRoutine(_flight);
        _flight = null;
        EndSpell();
        magicEndPouf.Play();
    }

    private void ShutChest()
    {
        fairy.GameObject.IsActiveSelf = false;
        fairyDust.Revert();
        chest.ResetAnimation(updateVisualState: true);
        chest.GetComponent<BoxCollider2D>()?.IsEnabled = true;
    }

    /// <summary>
    /// Brings the fairy home at once, because the game pauses or the child leaves the room. A chest that is only just opening is shut as
    /// well: if it were saved like this, it would never shut again.
    /// </summary>
    private void EndMagic()
    {
        if (_flight is null) ShutChest();
        else EndFlight(); // which also shuts the chest
        fairy.PositionXY = chest.Transform.PositionXY;
    }
}
