namespace Engine;

/// <summary>
/// Asks the player to rate the game, in a window that belongs to the app store. The store decides whether the window appears at all, and
/// doesn't tell.
/// </summary>
public interface IReviews
{
    /// <summary>Prepares the question. This is the first of two steps.</summary>
    /// <returns>What <see cref="LaunchAsync"/> needs, or null and an error.</returns>
    Task<(ReviewInformation? Information, ReviewError Error)> RequestAsync();

    /// <summary>Asks the player. This is the second step.</summary>
    Task<ReviewError> LaunchAsync(ReviewInformation information);
}

/// <summary>The store's permission to ask once. It has no content that the game could use.</summary>
public sealed class ReviewInformation;

public enum ReviewError { None, NotAvailable }
