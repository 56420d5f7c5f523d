namespace Framework.Core;

/// <summary>Makes a grown-up solve a small sum before a tap leads out of the game.</summary>
/// <param name="prefabProvider">Where the view with the sum comes from.</param>
public class ParentalViewSystem(IFileClient fileClient, PrefabProvider? prefabProvider)
{
    private Task<bool>? _showTask;
    private CancellationTokenSource? _cancellationTokenSource;

    /// <summary>Whether the sum is on the screen or about to appear.</summary>
    public bool IsVisible => _showTask is { IsCompleted: false };

    /// <summary>Shows the sum and waits until it is solved or closed.</summary>
    /// <returns>Whether the answer was right. False also if the sum could not be shown.</returns>
    /// <exception cref="InvalidOperationException">The sum is visible already.</exception>
    public async Task<bool> Show()
    {
        if (IsVisible) throw new InvalidOperationException("Already visible!");
        _cancellationTokenSource = new CancellationTokenSource();
        try
        {
            _showTask = ShowAsync(_cancellationTokenSource.Token);
            return await _showTask;
        }
        catch (OperationCanceledException)
        {
            return false;
        }
        catch (Exception failure)
        {
            Debug.LogException(failure);
            throw;
        }
        finally
        {
            prefabProvider?.Unload();
            Dispose(cancel: false);
        }
    }

    /// <param name="cancel">Whether to remove the sum from the screen, as if it had been closed.</param>
    public void Dispose(bool cancel)
    {
        if (cancel) _cancellationTokenSource?.Cancel();
        _cancellationTokenSource?.Dispose();
        _cancellationTokenSource = null;
    }

    private async Task<bool> ShowAsync(CancellationToken cancellation)
    {
        GameObject? template = prefabProvider == null ? null : await prefabProvider.LoadPrefabAsync(fileClient, cancellation);
        if (template == null)
        {
            Debug.LogError("Could not load parental gate prefab!");
            return false;
        }

        Debug.LogInfo($"Loaded from bundle {prefabProvider!.LoadedFromBundle}");
        ParentalGate? gate = ViewLoader.Create<ParentalGate>(template);
        return gate is not null && await gate.ShowAsync(cancellation);
    }
}
