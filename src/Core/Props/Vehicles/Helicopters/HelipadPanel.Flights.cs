using Framework.Actions;

namespace Framework.Custom;

// The trip of the big helicopter:
// 1. The lever calls LiftOff. When that movement ends, FinishedLiftoff begins the wait for the first flight.
// 2. ExecuteFlyingAnimation begins a flight, and the wait for the next one. Flights follow one another until the helicopter is called back.
// 3. It then lands when its flight ends (FlyingAnimationEnd), or when the wait is over. The lever can also call StartLanding directly.
// 4. When the landing ends, FinishedLanding gives the helicopter back to the child.
public partial class HelipadPanel
{
    /// <summary>Starts the rotor if it stands still, and takes off.</summary>
    public void LiftOff()
    {
        if (!isOnGround) return;
        if (!IsRotorTurning()) bladesButton.GetComponent<Clickable>()?.SimulateTap();
        foreach (Collider2D button in customizationButtons)
        {
            button.IsEnabled = false;
            button.GetComponent<ActionSpriteSwap>()?.Revert(); // it is lit no longer
        }
        _isCalledBack = false;
        liftOffAnimation.Execute();
        bladesButton.IsEnabled = false;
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
        StartFlying();
    }

    /// <summary>Starts the wait for the next flight.</summary>
    public void StartFlying() => Restart(ref _flying, IE_WaitForNextFlight());

    /// <summary>Starts a flight, and the wait for the one after it.</summary>
    /// <param name="index">The index of the flight in the lists of flights.</param>
    public void ExecuteFlyingAnimation(int index)
    {
        StopRoutine(_flying);
        bigHelicopter.LocalPosition = flyingAnimationStartPositions[index].WithZ(0);
        bigHelicopter.LocalScale = flyingAnimationStartScale[index].WithZ(0);
        _helicopterSorting.SortingLayerId = SortingLayers.DEFAULT;
        _helicopterSorting.SortingOrder = flyingAnimationSorting[index];
        flyingAnimations[index].Execute();
        StartFlying();
    }

    /// <summary>Lands at the end of a flight if the helicopter was called back.</summary>
    public void FlyingAnimationEnd()
    {
        if (_isCalledBack) LandWhenFinished();
    }

    /// <summary>Lands at once. This is called when a flight or the wait for one has finished.</summary>
    public void LandWhenFinished() => StartLanding();

    /// <summary>Ends the flights, and lands.</summary>
    public void StartLanding() => Restart(ref _landing, IE_Land());

    /// <summary>Lets the child paint the helicopter on its pad, and use its rotor.</summary>
    public void FinishedLanding()
    {
        isOnGround = true;
        foreach (Collider2D button in customizationButtons) button.IsEnabled = true;
        bladesButton.IsEnabled = true;
    }

    private IEnumerator IE_WaitForNextFlight()
    {
        yield return Wait.RealSeconds(waitBetweenAnimations);

        // A helicopter that is called back lands at the end of its flight. But it may have been between two flights, or on a flight that
        // takes longer than this wait.
        if (_isCalledBack)
        {
            LandWhenFinished();
            yield break;
        }
        int next = Chance.Range(0, flyingAnimations.Length);
        CancelFlights();
        ExecuteFlyingAnimation(next);
    }

    private IEnumerator IE_Land()
    {
        startHelicopterLever.IsEnabled = false;
        StopFlights();
        SortAsOnPad();
        _isCalledBack = true;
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

    private bool IsRotorTurning() =>
        bladesButton.GetComponentsBelow<SwitchingAction>(includeInactive: true).Exists(state => state.isOn);
}
