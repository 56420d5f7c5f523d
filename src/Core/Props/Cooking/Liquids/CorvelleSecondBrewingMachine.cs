using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A tank of potion over a tap. Its valve fills it, and stops that again; a full one runs out and comes back in another colour,
/// which the tap pours from then on.
/// </summary>
[Saved]
public sealed class CorvelleSecondBrewingMachine : Prop
{
    private const float VALVE_TURNS_BY = 120; // degrees
    private const float VALVE_TURNS_IN = 0.1f; // seconds
    private const float LEVEL_CHANGES_IN = 3; // seconds
    private const float LAST_DROP = 0.01f; // units

    public Clickable valve = null!;
    public Color currentColor;
    // World heights of the liquid.
    public float maxLiquidLevel;
    public float minLiquidLevel;
    public Transform liquid = null!; // its surface, with what tints it
    public bool isFull;
    public bool hasBeenRefilled;
    public BoxCollider2D tap = null!; // where the tap is touched: asleep while the level changes
    public ParticleSystemEntity pouringPs = null!;
    public LiquidPouringMachine machine = null!; // its first tap is this one's
    // Of a tank that runs out, and of one that fills.
    public ActionAudioControl pouringSound = null!;
    public ActionAudioControl emptyingSound = null!;
    public ActionAudioControl? loopSound; // while there is something in it

    private Routine? _levelChange;
    private bool riseIsStarted;
    private bool _isRefilling;

    private bool IsEmpty => liquid.Y < minLiquidLevel + LAST_DROP;

    protected override void Start()
    {
        pouringSound = GetComponent<ActionAudioControl>()!;
        WhenPressed(valve, Valve_onPointerDown);
        BeforeSave(RoomManager_OnRoomBeforeSave);
        ComeToRest(); // it was left in the middle of a refill
        if (hasBeenRefilled) ChangeColor(currentColor);
    }

    /// <summary>It runs out, and stays empty until the valve is turned. Nothing happens while the level changes.</summary>
    public void StartEmptyingLiquid()
    {
        if (!riseIsStarted && !IsEmpty) Restart(ref _levelChange, IE_RunOut());
    }

    /// <summary>What is in the tank, what runs into it, and what its tap pours.</summary>
    public void ChangeColor(Color color)
    {
        ActionSpriteTint tint = liquid.GetRequiredComponent<ActionSpriteTint>();
        tint.SetExecuteColor(color);
        tint.Execute();
        machine.SetJuiceTapColor(0, color);
        pouringPs.ChangeColor(color);
    }

    private void Valve_onPointerDown()
    {
        if (!pouringPs.IsPlaying)
        {
            Restart(ref _levelChange, isFull ? IE_Refill() : IE_Fill());
            return;
        }
        StopRoutine(_levelChange);
        ComeToRest();
        StartRoutine(RotateValve(-VALVE_TURNS_BY));
    }

    private IEnumerator IE_Fill()
    {
        SetAsleep();
        yield return RotateValve(VALVE_TURNS_BY);
        yield return IE_FillUp();
    }

    private IEnumerator IE_Refill()
    {
        SetAsleep();
        yield return RotateValve(VALVE_TURNS_BY);
        yield return IE_RunOut();

        riseIsStarted = true;
        _isRefilling = true;
        hasBeenRefilled = true;
        currentColor = GetRequiredComponent<DataHolderColor>().GetRandomValue();
        ChangeColor(currentColor);
        yield return IE_FillUp();
    }

    private IEnumerator IE_FillUp()
    {
        valve.clickableCollider.IsEnabled = true; // the next turn stops it
        pouringPs.Play();
        emptyingSound.Execute();
        loopSound.OrNone()?.Execute();
        yield return RiseLiquidLevel(maxLiquidLevel);

        isFull = true;
        ComeToRest();
        StartRoutine(RotateValve(-VALVE_TURNS_BY));
    }

    private IEnumerator IE_RunOut()
    {
        SetAsleep();
        isFull = false;
        pouringSound.Execute();
        yield return RiseLiquidLevel(minLiquidLevel);
        loopSound.OrNone()?.Revert();
        ComeToRest();
    }

    private IEnumerator RotateValve(float degrees)
    {
        float start = valve.Transform.LocalAngle;
        return Progress.Over(VALVE_TURNS_IN, way => valve.Transform.LocalAngle = start + degrees * way);
    }

    private IEnumerator RiseLiquidLevel(float level)
    {
        float start = liquid.Y;
        return Progress.Over(LEVEL_CHANGES_IN, way => liquid.Y = Maths.Lerp(start, level, way));
    }

    private void SetAsleep()
    {
        riseIsStarted = true;
        valve.clickableCollider.IsEnabled = tap.IsEnabled = false;
    }

    private void ComeToRest()
    {
        riseIsStarted = _isRefilling = false;
        valve.clickableCollider.IsEnabled = true;
        tap.IsEnabled = !IsEmpty;
        pouringPs.Stop();
        pouringSound.Revert();
        emptyingSound.Revert();
    }

    // Half way it is saved as full. Only a refill goes on after a pause, and is found where it was after a load.
    private void RoomManager_OnRoomBeforeSave()
    {
        if (!riseIsStarted || _isRefilling) return;
        StopRoutine(_levelChange);
        liquid.Y = maxLiquidLevel;
        isFull = true;
        ComeToRest();
    }
}
