using Framework.Actions;

namespace Framework.Custom;

// The trip of the big helicopter: it lifts off, makes one flight after another, and lands.
public partial class HelipadPanel
{
    public void LiftOff()
    {
        if (!isOnGround) return;
        if (!IsRotorTurning()) bladesButton.GetComponent<Clickable>()?.SimulateTap();
        foreach (Collider2D button in customizationButtons)
        {
            button.IsEnabled = false;
            button.GetComponent<ActionSpriteSwap>()?.Revert();
        }
        _isCalledBack = false;
        liftOffAnimation.Execute();
        bladesButton.IsEnabled = false;
        smallHelicopter.IsActiveSelf = false;
        helicopterFlyingProgressDisplay.GameObject.IsActiveSelf = true;
        helicopterFlyingProgressDisplay.Execute();
        startHelicopterLever.IsEnabled = false;
    }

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

    public void FlyingAnimationEnd()
    {
        if (_isCalledBack) LandWhenFinished();
    }

    /// <summary>Ends the flights, and lands.</summary>
    public void LandWhenFinished()
    {
        StopFlights();
        StartLanding();
    }

    public void StartLanding() => Restart(ref _landing, IE_Land());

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
