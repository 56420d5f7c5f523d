namespace Framework.Core;

/// <summary>
/// Lets the app store ask the player to rate this game. The store decides whether it really asks, and draws the popup itself.
/// </summary>
public static class RatingPopup
{
    private const float SECONDS_BEFORE_POPUP = 5; // the popup is asked for when the child gets a gift, and must not cover its unwrapping

    private static IReviews? _store; // the store's own code, which asks for reviews

    public static void Initialize() => _store = Platform.Current.Reviews;

    /// <summary>Asks the store for the popup. <see cref="Initialize"/> must have been called before.</summary>
    public static void RequestRatingWindow()
    {
        if (AndroidVersion.SDK_INT <= AndroidVersion.VersionCodes.Lollipop) // the store of such old devices has no popup
            Debug.LogInfo("[RatingPopup] Ignoring. Android version not supported.");
        else
            ManagerRunner.FindManagerRunner()?.StartRoutine(IE_Request());
    }

    private static IEnumerator IE_Request()
    {
        // First the store prepares the popup, and then it shows it.
        Task<(ReviewInformation? Information, ReviewError Error)> request = _store!.RequestAsync();
        while (!request.IsCompleted) yield return null;
        (ReviewInformation? information, ReviewError error) = request.Result;
        if (error != ReviewError.None)
        {
            Debug.LogWarning($"[RatingPopup] Could not show rating window. ({error}).");
            yield break;
        }

        yield return Wait.Seconds(SECONDS_BEFORE_POPUP);

        Task<ReviewError> popup = _store.LaunchAsync(information!);
        while (!popup.IsCompleted) yield return null;
        if (popup.Result != ReviewError.None) Debug.LogWarning($"Could not show rating window. ({popup.Result})");
    }

    [WhenGameEnds]
    private static void Reset() => _store = null;
}
