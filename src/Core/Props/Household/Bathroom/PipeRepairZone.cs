using Framework.Actions;

namespace Framework.Custom;

/// <summary>
/// A water pipe that bursts at some time during a visit. It then sprays water and drips until <see cref="RepairPipeZone"/> is called, which
/// is wired to a wrench.
/// </summary>
[Saved]
public class PipeRepairZone : Prop
{
    // Every few seconds a number from 0 to 100 is drawn. If it is low, the pipe will burst.
    private const float SECONDS_BETWEEN_DRAWS = 2;
    private const int HIGHEST_NUMBER = 100;
    private const int HIGHEST_BURSTING_NUMBER = 25;

    private const float SECONDS_FROM_DRAW_TO_BURST = 10;
    private const float SECONDS_FROM_BURST_TO_SPRAY = 1;

    // How long the dripping is heard, and then not heard.
    private const float DRIPPING_SECONDS = 3;
    private const float SILENT_SECONDS = 8;

    public bool firstTime = true; // not used: kept for the save format
    public bool breaked; // whether the pipe has burst

    // Actions: Execute starts what is seen or heard, and Revert ends it.
    public ActionParticleSystemControl psControl = null!; // the spray of water
    public ActionGameObjectSwap? swapTextures; // shows the broken pipe in place of the whole one
    public ActionSpriteTint tintAction = null!; // only reverted, when the pipe bursts: the broken pipe then has its own colours
    public ActionAudioControl pipeBreakAc = null!; // the bang
    public ActionAudioControl pipeLeakAc = null!; // the dripping

    protected override void Start()
    {
        WhenLeft(GetComponent<Zone>(), _ => CancelCalls()); // no more draws in this visit once something was carried past the pipe
        WhenLoaded(BeginVisit);
    }

    /// <summary>Draws a number, and again every few seconds until one makes the pipe burst.</summary>
    public void BreakOrNot()
    {
        if (Chance.Range(0, HIGHEST_NUMBER + 1) <= HIGHEST_BURSTING_NUMBER) StartRoutine(BreakPipeZone());
        else CallLater(nameof(BreakOrNot), SECONDS_BETWEEN_DRAWS);
    }

    /// <summary>Makes the pipe whole. It doesn't burst again in this visit.</summary>
    public void RepairPipeZone()
    {
        breaked = false;
        StopAllRoutines();
        CancelCalls();
        pipeLeakAc.Revert();
        swapTextures.OrNone()?.Revert();
    }

    private void BeginVisit()
    {
        if (pipeBreakAc == null) return; // a pipe without its sounds never bursts
        StopAllRoutines();
        CancelCalls();
        pipeBreakAc.Revert();
        if (breaked) GoOnLeaking();
        else CallLater(nameof(BreakOrNot), SECONDS_BETWEEN_DRAWS);
    }

    private void GoOnLeaking()
    {
        if (!psControl.isOn) psControl.Execute(); // the last visit ended between the burst and the spray
        StartRoutine(PipeLeakTimer());
        tintAction.Revert();
    }

    private IEnumerator BreakPipeZone()
    {
        yield return Wait.Seconds(SECONDS_FROM_DRAW_TO_BURST);
        breaked = true;
        swapTextures.OrNone()?.Execute();
        pipeBreakAc.Execute();
        yield return Wait.Seconds(SECONDS_FROM_BURST_TO_SPRAY);
        psControl.Execute();
        pipeLeakAc.Execute();
        StartRoutine(PipeLeakTimer());
        tintAction.Revert();
    }

    /// <summary>Lets the dripping be heard now and then, as long as the pipe is broken.</summary>
    private IEnumerator PipeLeakTimer()
    {
        while (breaked)
        {
            yield return Wait.Seconds(DRIPPING_SECONDS);
            pipeLeakAc.Revert();
            yield return Wait.Seconds(SILENT_SECONDS);
            pipeLeakAc.Execute();
        }
    }
}
