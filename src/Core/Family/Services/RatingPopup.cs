namespace Framework.Core;

/// <summary>Has the store ask the player for a rating, in its own way and if it wants to.</summary>
public static class RatingPopup
{
    private const float PAUSE = 5; // seconds, in which the child unwraps the gift

    private static IReviews? _reviewManager;

    public static void Initialize() => _reviewManager = Platform.Current.Reviews;

    public static void RequestRatingWindow()
    {
        if (AndroidVersion.SDK_INT <= AndroidVersion.VersionCodes.Lollipop)
            Debug.LogInfo("[RatingPopup] Ignoring. Android version not supported.");
        else
            ManagerRunner.FindManagerRunner()?.StartRoutine(IE_Request());
    }

    private static IEnumerator IE_Request()
    {
        Task<(ReviewInformation? Information, ReviewError Error)> request = _reviewManager!.RequestAsync();
        while (!request.IsCompleted) yield return null;
        if (request.Result.Error != ReviewError.None)
        {
            Debug.LogWarning($"[RatingPopup] Could not show rating window. ({request.Result.Error}).");
            yield break;
        }

        yield return Wait.Seconds(PAUSE);

        Task<ReviewError> flow = _reviewManager.LaunchAsync(request.Result.Information!);
        while (!flow.IsCompleted) yield return null;
        if (flow.Result != ReviewError.None) Debug.LogWarning($"Could not show rating window. ({flow.Result})");
    }

    [WhenGameEnds]
    private static void Reset() => _reviewManager = null;
}
