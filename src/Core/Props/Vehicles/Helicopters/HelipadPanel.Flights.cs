using Framework.Actions;

namespace Framework.Custom;

// The trip: off the pad, flight after flight, and back.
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
        hasToLand = false;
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
        startHelicopterLever.IsEnabled = changeToGolfLever.IsEnabled = true;
        StartFlying();
    }

    public void StartFlying() => Restart(ref _flying, IE_Fly());

    public void ExecuteFlyingAnimation(int index)
    {
        StopRoutine(_flying);
        bigHelicopter.LocalPosition = flyingAnimationStartPositions[index].WithZ(0);
        bigHelicopter.LocalScale = flyingAnimationStartScale[index].WithZ(0);
        bigHelicopterSorting.SortingLayerId = SortingLayers.DEFAULT;
        bigHelicopterSorting.SortingOrder = flyingAnimationSorting[index];
        flyingAnimations[index].Execute();
        StartFlying();
    }

    public void FlyingAnimationEnd()
    {
        if (hasToLand) LandWhenFinished();
    }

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

    private IEnumerator IE_Fly()
    {
        yield return Wait.RealSeconds(waitBetweenAnimations);
        if (hasToLand) // asked for between two flights, or in one that lasts longer than the wait and so never ends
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
        SortAsAtRest();
        hasToLand = true;
        bigHelicopter.LocalPosition = landingStartPosition.WithZ(0);
        bigHelicopter.LocalScale = _restingScale;
        PutSecondLeverBack();
        TurnLampsOff();
        helicopterFlyingProgressDisplay.Revert();
        HideProgress();

        yield return Wait.Seconds(BEFORE_LANDING);
        landingAnimation.Execute();
        yield return Wait.RealSeconds(LEVER_SLEEPS_FOR);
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
