using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A tank of potion with a tap below it. A turn of the valve fills the tank, and another turn stops that. If the tank is full already, it
/// runs out first, and then fills with a potion of another colour.
/// </summary>
[Saved]
public sealed class CorvelleSecondBrewingMachine : Prop
{
    private const float VALVE_TURN_DEGREES = 120;
    private const float VALVE_TURN_SECONDS = 0.1f;
    private const float LEVEL_CHANGE_SECONDS = 3;
    private const float EMPTY_TOLERANCE = 0.01f; // units above the lowest level at which the tank still counts as empty

    public Clickable valve = null!;
    public Color currentColor;
    public float maxLiquidLevel; // the height of the surface in a full tank, in the world
    public float minLiquidLevel; // the height of the surface in an empty tank, in the world
    public Transform liquid = null!; // the surface, with the action that tints it
    public bool isFull;
    public bool hasBeenRefilled; // the potion has currentColor, and no longer the colour that the room gave it
    public BoxCollider2D tap = null!; // the area in which the tap is touched
    public ParticleSystemEntity pouringPs = null!; // the stream that runs into the tank
    public LiquidPouringMachine machine = null!; // its first tap is that of the tank

    // Saves contain these two names, which are the wrong way round: see RunningOutSound and FillingSound.
    public ActionAudioControl pouringSound = null!; // always the player beside this component
    public ActionAudioControl emptyingSound = null!;

    public ActionAudioControl? loopSound; // heard while there is potion in the tank

    private Routine? _levelChange; // fills or empties the tank
    private Change _change;

    /// <summary>What happens to the level of the potion, including the turn of the valve before.</summary>
    private enum Change
    {
        None,
        Filling, // with the potion that the tank had
        RunningOut,
        Refilling, // with another potion, after the old one has run out
    }

    /// <summary>Is heard while the tank runs out.</summary>
    private ActionAudioControl RunningOutSound => pouringSound;

    /// <summary>Is heard while the tank fills.</summary>
    private ActionAudioControl FillingSound => emptyingSound;

    private bool IsEmpty => liquid.Y < minLiquidLevel + EMPTY_TOLERANCE;

    protected override void Start()
    {
        pouringSound = GetComponent<ActionAudioControl>()!;
        WhenPressed(valve, TurnValve);
        BeforeSave(FillUpAtOnce);
        ComeToRest(); // the room may have been left during a refill
        if (hasBeenRefilled) ChangeColor(currentColor);
    }

    /// <summary>Empties the tank, which stays empty until the valve is turned. Nothing happens if the level is changing already.</summary>
    public void StartEmptyingLiquid()
    {
        if (_change == Change.None && !IsEmpty) Restart(ref _levelChange, IE_RunOut());
    }

    /// <summary>Sets the colour of the potion: in the tank, in the stream that fills it, and from the tap.</summary>
    public void ChangeColor(Color color)
    {
        ActionSpriteTint tint = liquid.GetRequiredComponent<ActionSpriteTint>();
        tint.SetExecuteColor(color);
        tint.Execute();
        machine.SetJuiceTapColor(0, color);
        pouringPs.ChangeColor(color);
    }

    private void TurnValve()
    {
        bool isFilling = pouringPs.IsPlaying; // not before the valve has been turned, which starts the stream
        if (isFilling)
        {
            StopRoutine(_levelChange);
            ComeToRest();
            StartRoutine(IE_RotateValve(-VALVE_TURN_DEGREES));
        }
        else
        {
            Restart(ref _levelChange, isFull ? IE_Refill() : IE_Fill());
        }
    }

    /// <summary>Fills a tank that is not full, with the potion that it had.</summary>
    private IEnumerator IE_Fill()
    {
        LockControls(Change.Filling);
        yield return IE_RotateValve(VALVE_TURN_DEGREES);
        yield return IE_FillUp();
    }

    /// <summary>Empties a full tank, and fills it with a potion of another colour.</summary>
    private IEnumerator IE_Refill()
    {
        LockControls(Change.RunningOut);
        yield return IE_RotateValve(VALVE_TURN_DEGREES);
        yield return IE_RunOut();

        _change = Change.Refilling;
        hasBeenRefilled = true;
        currentColor = GetRequiredComponent<DataHolderColor>().GetRandomValue();
        ChangeColor(currentColor);
        yield return IE_FillUp();
    }

    private IEnumerator IE_FillUp()
    {
        valve.clickableCollider.IsEnabled = true; // the next turn stops the filling
        pouringPs.Play();
        FillingSound.Execute();
        loopSound.OrNone()?.Execute();
        yield return IE_MoveLevelTo(maxLiquidLevel);

        isFull = true;
        ComeToRest();
        StartRoutine(IE_RotateValve(-VALVE_TURN_DEGREES));
    }

    private IEnumerator IE_RunOut()
    {
        LockControls(Change.RunningOut);
        isFull = false;
        RunningOutSound.Execute();
        yield return IE_MoveLevelTo(minLiquidLevel);
        loopSound.OrNone()?.Revert();
        ComeToRest();
    }

    private IEnumerator IE_RotateValve(float degrees)
    {
        float start = valve.Transform.LocalAngle;
        return Progress.Over(VALVE_TURN_SECONDS, way => valve.Transform.LocalAngle = start + degrees * way);
    }

    private IEnumerator IE_MoveLevelTo(float level)
    {
        float start = liquid.Y;
        return Progress.Over(LEVEL_CHANGE_SECONDS, way => liquid.Y = Maths.Lerp(start, level, way));
    }

    /// <summary>Keeps fingers off the tap and the valve while the level changes.</summary>
    private void LockControls(Change change)
    {
        _change = change;
        tap.IsEnabled = false;
        valve.clickableCollider.IsEnabled = false;
    }

    /// <summary>Ends a change of the level where it is, and lets fingers use the valve and the tap again.</summary>
    private void ComeToRest()
    {
        _change = Change.None;
        valve.clickableCollider.IsEnabled = true;
        tap.IsEnabled = !IsEmpty;
        pouringPs.Stop();
        RunningOutSound.Revert();
        FillingSound.Revert();
    }

    /// <summary>
    /// Before a save, fills a tank that is filling or running out, since a save can't keep that. It is full of the potion that it had.
    /// </summary>
    private void FillUpAtOnce()
    {
        // A new potion goes on running in after a pause. After a load, its level stays where it was saved until the valve is turned.
        if (_change is Change.None or Change.Refilling) return;

        StopRoutine(_levelChange);
        liquid.Y = maxLiquidLevel;
        isFull = true;
        ComeToRest();
    }
}
