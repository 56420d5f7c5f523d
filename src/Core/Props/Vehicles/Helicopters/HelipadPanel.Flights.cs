using Framework.Actions;

namespace Framework.Custom;

// The trip of the big helicopter:
// 1. The lever calls LiftOff. When that movement ends, FinishedLiftoff begins the wait for the first flight.
// 2. Each flight begins together with the wait for the next one, which ends a flight that is still going on. Flights follow one another
//    until the helicopter is called back: the display of the trip then runs backwards, which sets _landsNext.
// 3. The helicopter lands as soon as its flight or the wait is over. The second lever makes it land at once (StartLanding).
// 4. When the landing ends, FinishedLanding gives the helicopter back to the child.
public partial class HelipadPanel
{
    private const float LANDING_DELAY = 0.1f; // seconds from the call to the landing
    private const float LEVER_PAUSE = 2; // seconds from the landing's start until the lever can be pulled again, also while the game pauses

    // Content and saves know these steps by names of their own.
    public void StartFlying() => WaitForNextFlight();

    public void LandWhenFinished() => Land();

    public void StartLanding() => Land();

    /// <summary>Starts the rotor if it stands still, and takes off.</summary>
    public void LiftOff()
    {
        if (!isOnGround) return;
        if (!IsRotorTurning()) bladesButton.GetComponent<Clickable>()?.SimulateTap();
        foreach (Collider2D button in customizationButtons) button.GetComponent<ActionSpriteSwap>()?.Revert(); // it is lit no longer
        SetPadButtons(areEnabled: false);
        _landsNext = false;
        liftOffAnimation.Execute();
        smallHelicopter.IsActiveSelf = false;
        helicopterFlyingProgressDisplay.GameObject.IsActiveSelf = true;
        helicopterFlyingProgressDisplay.Execute();
        startHelicopterLever.IsEnabled = false;
    }

    /// <summary>Lets the child call the helicopter back, once it has lifted off.</summary>
    public void FinishedLiftoff()
    {
        isOnGround = false;
        startHelicopterLever.IsEnabled = true;
        changeToGolfLever.IsEnabled = true;
        WaitForNextFlight();
    }

    /// <summary>Starts a flight, and the wait for the one after it.</summary>
    /// <param name="index">The index of the flight in the lists of flights.</param>
    public void ExecuteFlyingAnimation(int index)
    {
        StopRoutine(_flying);
        Begin(new Flight(
            flyingAnimations[index],
            flyingAnimationStartPositions[index],
            flyingAnimationStartScale[index],
            flyingAnimationSorting[index]));
        WaitForNextFlight();
    }

    /// <summary>Lands at the end of a flight if the helicopter was called back.</summary>
    public void FlyingAnimationEnd()
    {
        if (_landsNext) Land();
    }

    /// <summary>Lets the child paint the helicopter on its pad, and use its rotor.</summary>
    public void FinishedLanding()
    {
        isOnGround = true;
        SetPadButtons(areEnabled: true);
    }

    private void WaitForNextFlight() => Restart(ref _flying, IE_WaitForNextFlight());

    private IEnumerator IE_WaitForNextFlight()
    {
        yield return Wait.RealSeconds(waitBetweenAnimations);
        if (_landsNext)
        {
            Land();
            yield break;
        }
        int next = Chance.Range(0, flyingAnimations.Length);
        CancelFlights();
        ExecuteFlyingAnimation(next);
    }

    private void Begin(Flight flight)
    {
        bigHelicopter.LocalPosition = flight.Start.WithZ(0);
        bigHelicopter.LocalScale = flight.Scale.WithZ(0); // z doesn't matter, as pictures are flat
        _helicopterSorting.SortingLayerId = SortingLayers.DEFAULT;
        _helicopterSorting.SortingOrder = flight.SortingOrder;
        flight.Movement.Execute();
    }

    /// <summary>Ends the flights, and lands.</summary>
    private void Land() => Restart(ref _landing, IE_Land());

    private IEnumerator IE_Land()
    {
        startHelicopterLever.IsEnabled = false;
        StopFlights();
        SortAsOnPad();
        _landsNext = true;
        bigHelicopter.LocalPosition = landingStartPosition.WithZ(0);
        bigHelicopter.LocalScale = _restingScale;
        SwitchOffSecondLever();
        SwitchOffPadLamps();
        helicopterFlyingProgressDisplay.Revert();
        HideProgress();

        yield return Wait.Seconds(LANDING_DELAY);
        landingAnimation.Execute();
        yield return Wait.RealSeconds(LEVER_PAUSE);
        startHelicopterLever.IsEnabled = true;
    }

    private void StopFlights()
    {
        StopRoutine(_flying);
        CancelFlights();
    }

    private void CancelFlights()
    {
        foreach (ActionTransform flight in flyingAnimations) Cancel(flight);
    }

    /// <summary>Sets whether the child can paint the helicopter and use its rotor, which is only so while it stands on its pad.</summary>
    private void SetPadButtons(bool areEnabled)
    {
        foreach (Collider2D button in customizationButtons) button.IsEnabled = areEnabled;
        bladesButton.IsEnabled = areEnabled;
    }

    private bool IsRotorTurning() =>
        bladesButton.GetComponentsBelow<SwitchingAction>(includeInactive: true).Exists(state => state.isOn);

    /// <summary>One entry of the lists of flights.</summary>
    private readonly record struct Flight(ActionTransform Movement, Vector2 Start, Vector2 Scale, int SortingOrder);
}
