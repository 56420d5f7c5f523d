namespace Engine;

/// <summary>
/// Passes requests on to the web, and notices when the game's own host doesn't answer. It then asks the host again every half minute,
/// until there is an answer.
/// </summary>
public sealed class HostWatch(IWebTransport web) : IWebTransport
{
    private static readonly TimeSpan _checkInterval = TimeSpan.FromSeconds(30);

    private bool _isChecking;

    /// <summary>
    /// The host has not answered a request (false), or it answers again (true). This is raised on the main thread, and for every request
    /// that fails.
    /// </summary>
    public event Action<bool>? HostChecked;

    public async Task<WebResponse> GetAsync(string url, CancellationToken cancellation = default)
    {
        try
        {
            return await web.GetAsync(url, cancellation).ConfigureAwait(false);
        }
        catch (IOException) when (url.StartsWith(WebTransport.HOST, StringComparison.Ordinal))
        {
            MainThread.Post(() => CheckUntilHostAnswersAsync().Forget());
            throw;
        }
    }

    private async Task CheckUntilHostAnswersAsync()
    {
        HostChecked?.Invoke(false);
        if (_isChecking) return; // an earlier request has failed too, and its checks go on
        _isChecking = true;
        while (_isChecking)
        {
            await MainThread.Delay(_checkInterval);
            _isChecking = !await DoesHostAnswerAsync();
        }
        HostChecked?.Invoke(true);
    }

    private async Task<bool> DoesHostAnswerAsync()
    {
        try
        {
            // Any answer will do. The host's root may well be "not found".
            using WebResponse answer = await web.GetAsync(WebTransport.HOST);
            return true;
        }
        catch (IOException)
        {
            return false;
        }
    }
}
