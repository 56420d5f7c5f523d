namespace Engine;

/// <summary>The store's own way of asking players for a rating. It decides by itself whether they see anything.</summary>
public interface IReviews
{
    /// <summary>The first step, which gives what the second needs, or says what is wrong.</summary>
    Task<(ReviewInformation? Information, ReviewError Error)> RequestAsync();

    Task<ReviewError> LaunchAsync(ReviewInformation information);
}

/// <summary>Lets the game ask once.</summary>
public sealed class ReviewInformation;

public enum ReviewError { None, NotAvailable }
