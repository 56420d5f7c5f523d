namespace Framework.UI;

/// <summary>
/// A popup that offers to install the core app, which is the family's main game. The button that leads to the store pulses. The button that
/// closes the popup appears a moment later, so that nobody taps it by accident.
/// </summary>
[Saved]
public class UIBigPopupCoreApp : UIPopup
{
    private const float SECONDS_BEFORE_EXIT = 1.5f; // until the button that closes the popup appears
    private const float EXIT_GROWING_SECONDS = 0.5f;

    // The store button begins at the first scale and grows to full size. Then it shrinks to the low scale and grows again, over and over.
    private const float FIRST_SCALE = 0.75f;
    private const float PULSE_LOW_SCALE = 0.85f;
    private const float HALF_PULSE_SECONDS = 1;

    public Button goToStoreButton = null!;
    public Button exitButton = null!;

    /// <summary>Opens the popup.</summary>
    /// <param name="redirectToStore">Whether there is a button that leads to the store.</param>
    /// <param name="message">See <see cref="UIPopup.SetMessage"/>.</param>
    /// <param name="onCancel">Is called when the popup is closed.</param>
    /// <param name="onStore">Is called when the store button is tapped. The popup stays open.</param>
    public void Show(bool redirectToStore, string message, Action? onCancel, Action? onStore)
    {
        Show();
        exitButton.GameObject.IsActiveSelf = false;
        CancelCalls(nameof(EnableExitButton));
        CallLater(nameof(EnableExitButton), SECONDS_BEFORE_EXIT);

        goToStoreButton.Transform.KillTweens();
        goToStoreButton.Transform.LocalScale = new Vector3(FIRST_SCALE);
        Pulse();

        SetMessage(message);
        CloseWith(exitButton, onCancel);
        goToStoreButton.Clicked.RemoveAllListeners();
        goToStoreButton.GameObject.IsActiveSelf = redirectToStore;
        if (redirectToStore && onStore is not null) goToStoreButton.Clicked.AddListener(onStore);
    }

    /// <summary>Shows the popup so that a developer can look at it. Its buttons only close the popup, or do nothing.</summary>
    public void TestShow() =>
        Show(redirectToStore: true, "Get Talloway Home to bring all your places together.", onCancel: null, onStore: null);

    // The button pulses for as long as the popup exists, also while nobody sees it. Show starts the pulse anew.
    private void Pulse() => ScaleStoreButton(1, then: () => ScaleStoreButton(PULSE_LOW_SCALE, then: Pulse));

    private void ScaleStoreButton(float scale, Action then) =>
        goToStoreButton.Transform.TweenScale(scale, HALF_PULSE_SECONDS).Eased(Ease.InOutSine).WhenComplete(then);

    private void EnableExitButton()
    {
        exitButton.GameObject.IsActiveSelf = true;
        exitButton.Transform.LocalScale = Vector3.Zero;
        exitButton.Transform.TweenScale(1, EXIT_GROWING_SECONDS).Eased(Ease.OutBack);
    }
}
