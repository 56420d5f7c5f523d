namespace Framework.UI;

/// <summary>Offers the family's core app: the store button pulses, and the way out appears a moment later.</summary>
[Saved]
public class UIBigPopupCoreApp : UIPopup
{
    private const float EXIT_AFTER = 1.5f; // seconds
    private const float EXIT_GROWS_IN = 0.5f; // seconds
    private const float PULSE_STROKE = 1f; // seconds
    private const float FIRST_SCALE = 0.75f;
    private const float PULSE_LOW_SCALE = 0.85f;

    public Button goToStoreButton = null!;
    public Button exitButton = null!;

    private Transform goToStoreRectTransform => goToStoreButton.Transform;

    private Transform exitRectTransform => exitButton.Transform;

    public void Show(bool redirectToStore, string message, Action? onCancel, Action? onStore)
    {
        Show();
        exitButton.GameObject.IsActiveSelf = false;
        CancelCalls(nameof(EnableExitButton));
        CallLater(nameof(EnableExitButton), EXIT_AFTER);

        goToStoreRectTransform.KillTweens();
        goToStoreRectTransform.LocalScale = new Vector3(FIRST_SCALE);
        Pulse();

        SetMessage(message);
        CloseWith(exitButton, onCancel);
        goToStoreButton.Clicked.RemoveAllListeners();
        goToStoreButton.GameObject.IsActiveSelf = redirectToStore;
        if (redirectToStore && onStore is not null) goToStoreButton.Clicked.AddListener(onStore);
    }

    /// <summary>Shows it to a developer.</summary>
    public void TestShow() => Show(redirectToStore: true, "Get Talloway Home to bring all your places together.", null, null);

    private void Pulse() => goToStoreRectTransform.TweenScale(1, PULSE_STROKE).Eased(Ease.InOutSine).WhenComplete(() =>
        goToStoreRectTransform.TweenScale(PULSE_LOW_SCALE, PULSE_STROKE).Eased(Ease.InOutSine).WhenComplete(Pulse));

    private void EnableExitButton()
    {
        exitButton.GameObject.IsActiveSelf = true;
        exitRectTransform.LocalScale = Vector3.Zero;
        exitRectTransform.TweenScale(1, EXIT_GROWS_IN).Eased(Ease.OutBack);
    }
}
