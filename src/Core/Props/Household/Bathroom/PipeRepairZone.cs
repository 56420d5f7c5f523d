using Framework.Actions;

namespace Framework.Custom;

/// <summary>A pipe that bursts some time after the child has come in, and drips until wiring calls for its repair.</summary>
[Saved]
public class PipeRepairZone : Prop
{
    private const float DICE_EVERY = 2; // seconds
    private const float BREAKS_AFTER = 10; // seconds
    private const float SPRAYS_AFTER = 1; // seconds
    private const float DRIPS_FOR = 3; // seconds
    private const float SILENT_FOR = 8; // seconds
    private const int DICE_SIDES = 101;
    private const int BREAKS_UP_TO = 25;

    public bool firstTime = true; // only the save format asks for it
    public bool breaked;
    public ActionParticleSystemControl psControl = null!;
    public ActionGameObjectSwap? swapTextures; // on: the broken picture
    public ActionSpriteTint tintAction = null!;
    public ActionAudioControl pipeBreakAc = null!;
    public ActionAudioControl pipeLeakAc = null!;

    protected override void Start()
    {
        WhenLeft(GetComponent<Zone>(), item => CancelCalls());
        WhenLoaded(Begin);
    }

    /// <summary>Throws a dice, again and again, until the pipe is to burst.</summary>
    public void BreakOrNot()
    {
        if (Chance.Range(0, DICE_SIDES) > BREAKS_UP_TO) CallLater(nameof(BreakOrNot), DICE_EVERY);
        else StartRoutine(BreakPipeZone());
    }

    public void RepairPipeZone()
    {
        breaked = false;
        StopAllRoutines();
        CancelCalls();
        pipeLeakAc.Revert();
        swapTextures.OrNone()?.Revert();
    }

    private void Begin()
    {
        if (pipeBreakAc == null) return;
        StopAllRoutines();
        CancelCalls();
        pipeBreakAc.Revert();
        if (!breaked)
        {
            CallLater(nameof(BreakOrNot), DICE_EVERY);
            return;
        }
        if (!psControl.isOn) psControl.Execute(); // left between the bang and the water
        StartRoutine(PipeLeakTimer());
        tintAction.Revert();
    }

    private IEnumerator BreakPipeZone()
    {
        yield return Wait.Seconds(BREAKS_AFTER);
        breaked = true;
        swapTextures.OrNone()?.Execute();
        pipeBreakAc.Execute();
        yield return Wait.Seconds(SPRAYS_AFTER);
        psControl.Execute();
        pipeLeakAc.Execute();
        StartRoutine(PipeLeakTimer());
        tintAction.Revert();
    }

    private IEnumerator PipeLeakTimer()
    {
        while (breaked)
        {
            yield return Wait.Seconds(DRIPS_FOR);
            pipeLeakAc.Revert();
            yield return Wait.Seconds(SILENT_FOR);
            pipeLeakAc.Execute();
        }
    }
}
