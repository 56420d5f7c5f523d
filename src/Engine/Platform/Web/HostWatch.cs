namespace Engine;

/// <summary>The web, which also tells whether the game's own host can be reached. A silent one is asked again now and then.</summary>
public sealed class HostWatch(IWebTransport web) : IWebTransport
{
    private static readonly TimeSpan _betweenQuestions = TimeSpan.FromSeconds(30);

    private bool _isLost;

    /// <summary>Whether the host answers, told on the main thread: each time that it does not, and once it does again.</summary>
    public event Action<bool>? HostChecked;

    public async Task<WebResponse> GetAsync(string url, CancellationToken cancellation = default)
    {
        try
        {
            return await web.GetAsync(url, cancellation).ConfigureAwait(false);
        }
        catch (IOException) when (url.StartsWith(WebTransport.HOST, StringComparison.Ordinal))
        {
            MainThread.Post(() => AwaitAnswerAsync().Forget());
            throw;
        }
    }

    private async Task AwaitAnswerAsync()
    {
        HostChecked?.Invoke(false);
        if (_isLost) return;
        _isLost = true;
        while (_isLost)
        {
            await MainThread.Delay(_betweenQuestions);
            _isLost = !await AnswersAsync();
        }
        HostChecked?.Invoke(true);
    }

    // To say that there is nothing is an answer, too.
    private async Task<bool> AnswersAsync()
    {
        try
        {
            using WebResponse answer = await web.GetAsync(WebTransport.HOST);
            return true;
        }
        catch (IOException)
        {
            return false;
        }
    }
}
