namespace Framework.Core;

/// <summary>Makes a grown-up solve a small sum before a tap on another game opens that game's web page.</summary>
/// <param name="prefabProvider">Where the view with the sum comes from.</param>
public class ParentalViewSystem(IFileClient fileClient, PrefabProvider? prefabProvider)
{
    private Task<bool>? _showTask; // shows the last sum, and ends with whether the answer was right
    private CancellationTokenSource? _cancellationTokenSource; // removes the present sum; null if there is none

    /// <summary>Whether the sum is on the screen or about to appear.</summary>
    public bool IsVisible => _showTask is { IsCompleted: false };

    /// <summary>Shows the sum and waits until it is solved or closed.</summary>
    /// <returns>Whether the answer was right. False also if the sum could not be shown.</returns>
    /// <exception cref="InvalidOperationException">The sum is visible already.</exception>
    public async Task<bool> Show()
    {
        if (IsVisible) throw new InvalidOperationException("Already visible!");
        var source = new CancellationTokenSource();
        _cancellationTokenSource = source;
        try
        {
            _showTask = LoadAndShowAsync(source.Token);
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
            bool isStillPresent = _cancellationTokenSource == source; // if not, the sum was closed, and another one may have followed
            if (isStillPresent) Dispose(cancel: false);
        }
    }

    /// <summary>Forgets the present sum. Other code calls this with true, to close the sum. Another one can be shown afterwards.</summary>
    /// <param name="cancel">Whether to remove the sum from the screen, as if it had been closed.</param>
    public void Dispose(bool cancel)
    {
        if (cancel) _cancellationTokenSource?.Cancel();
        _cancellationTokenSource?.Dispose();
        _cancellationTokenSource = null;
    }

    private async Task<bool> LoadAndShowAsync(CancellationToken cancellation)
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
