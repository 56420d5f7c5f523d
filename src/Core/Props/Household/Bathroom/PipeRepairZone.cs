using Framework.Actions;

namespace Framework.Custom;

/// <summary>
/// A water pipe that bursts at some time during a visit. It then sprays water and drips until a wrench mends it. For that, content calls
/// <see cref="RepairPipeZone"/> and reverts <see cref="psControl"/>.
/// </summary>
[Saved]
public class PipeRepairZone : Prop
{
    // Every few seconds one of so many numbers is drawn, from 0 on. The lowest ones make the pipe burst: about one in four.
    private const float SECONDS_BETWEEN_DRAWS = 2;
    private const int NUMBERS = 101;
    private const int BURSTING_NUMBERS = 26;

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
    public ActionSpriteTint tintAction = null!; // reverted while the pipe is broken; it has to be there, though nothing ever tints the pipe
    public ActionAudioControl pipeBreakAc = null!; // the bang
    public ActionAudioControl pipeLeakAc = null!; // the dripping

    private bool CanBurst => pipeBreakAc != null;

    protected override void Start()
    {
        // Once something was carried past the pipe, no more numbers are drawn in this visit. A burst that was drawn before still comes.
        WhenLeft(GetComponent<Zone>(), _ => CancelCalls());
        WhenLoaded(BeginVisit);
    }

    /// <summary>Draws a number, and again every few seconds until one makes the pipe burst.</summary>
    public void BreakOrNot()
    {
        bool willBurst = Chance.Range(0, NUMBERS) < BURSTING_NUMBERS;
        if (willBurst) StartRoutine(IE_Burst());
        else CallLater(nameof(BreakOrNot), SECONDS_BETWEEN_DRAWS);
    }

    /// <summary>Makes the pipe whole, and ends the dripping but not the spray. The pipe doesn't burst again in this visit.</summary>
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
        if (!CanBurst) return;
        StopAllRoutines();
        CancelCalls();
        pipeBreakAc.Revert();
        if (breaked)
        {
            if (!psControl.isOn) psControl.Execute(); // the last visit ended between the burst and the spray
            BeginToDrip();
        }
        else
        {
            CallLater(nameof(BreakOrNot), SECONDS_BETWEEN_DRAWS);
        }
    }

    private IEnumerator IE_Burst()
    {
        yield return Wait.Seconds(SECONDS_FROM_DRAW_TO_BURST);
        breaked = true;
        swapTextures.OrNone()?.Execute();
        pipeBreakAc.Execute();
        yield return Wait.Seconds(SECONDS_FROM_BURST_TO_SPRAY);
        psControl.Execute();
        pipeLeakAc.Execute();
        BeginToDrip();
    }

    private void BeginToDrip()
    {
        StartRoutine(IE_Drip());
        tintAction.Revert();
    }

    /// <summary>Lets the dripping be heard now and then, as long as the pipe is broken.</summary>
    private IEnumerator IE_Drip()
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
