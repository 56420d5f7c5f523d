namespace Framework.Core;

/// <summary>Has a grown-up answer a small sum before the child is led out of the game.</summary>
public class ParentalViewSystem(IFileClient fileClient, PrefabProvider? prefabProvider)
{
    private Task<bool>? _showTask;
    private CancellationTokenSource? _cancellationTokenSource;

    public bool IsVisible => _showTask is { IsCompleted: false };

    /// <summary>Whether the answer was right. It is not if the gate was closed, or could not be shown.</summary>
    /// <exception cref="InvalidOperationException">It is visible already.</exception>
    public async Task<bool> Show()
    {
        if (IsVisible) throw new InvalidOperationException("Already visible!");
        _cancellationTokenSource = new CancellationTokenSource();
        try
        {
            return await (_showTask = ShowAsync(_cancellationTokenSource.Token));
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

    /// <summary>Takes the gate away, if there is one and <paramref name="cancel"/> is set.</summary>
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
        GameObject view = Object.Clone(template);
        if (view.GetComponentBelow<ParentalGate>() is { } gate)
        {
            Object.SurviveSceneLoads(view);
            return await gate.ShowAsync(cancellation);
        }
        Debug.LogError($"Game object {view} does not have a {nameof(ParentalGate)} on it!");
        Object.Destroy(view);
        return false;
    }
}
