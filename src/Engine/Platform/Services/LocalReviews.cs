namespace Engine;

/// <summary>Stands in for the app store on a computer: in place of asking the player for a rating, it writes a line into the log.</summary>
public sealed class LocalReviews : IReviews
{
    public const string NOTICE = "A store would now ask the player for a rating.";

    /// <summary>The result of both steps. Developers and tests can change it.</summary>
    public ReviewError Error { get; set; }

    public Task<(ReviewInformation? Information, ReviewError Error)> RequestAsync()
    {
        ReviewInformation? information = Error == ReviewError.None ? new ReviewInformation() : null;
        return Task.FromResult((information, Error));
    }

    public Task<ReviewError> LaunchAsync(ReviewInformation information)
    {
        if (Error == ReviewError.None) Log.Information(NOTICE);
        return Task.FromResult(Error);
    }
}
