namespace Engine;

/// <summary>A computer without a store: where one would ask the player, it says so in the log.</summary>
public sealed class LocalReviews : IReviews
{
    public const string NOTICE = "A store would now ask the player for a rating.";

    /// <summary>What each step answers; to be set by hand.</summary>
    public ReviewError Error { get; set; }

    public Task<(ReviewInformation? Information, ReviewError Error)> RequestAsync() =>
        Task.FromResult((Error == ReviewError.None ? new ReviewInformation() : null, Error));

    public Task<ReviewError> LaunchAsync(ReviewInformation information)
    {
        if (Error == ReviewError.None) Log.Information(NOTICE);
        return Task.FromResult(Error);
    }
}
