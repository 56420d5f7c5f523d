namespace Engine.Tests;

/// <summary>Tests what finds out whether the game's host can be reached again.</summary>
public class HostWatchTests : GameTest
{
    [Fact]
    public void A_host_that_fell_silent_is_asked_until_it_answers()
    {
        var web = new Web();
        var watch = new HostWatch(web);
        List<bool> heard = [];
        watch.HostChecked += heard.Add;

        // Only the first address is on the game's host. Both fail.
        Ask("host:/a");
        Ask("https://example.com/");
        WaitSeconds(70);
        Assert.Equal([false], heard);
        Assert.Equal(4, web.Questions); // these two, and then one question each 30 seconds

        web.Answers = true;
        WaitSeconds(30);
        Assert.Equal([false, true], heard);

        WaitSeconds(60);
        Assert.Equal(5, web.Questions); // once the host has answered, it isn't asked any more

        void Ask(string url)
        {
            Assert.Throws<IOException>(() => Finish(watch.GetAsync(url)));
            Tick();
        }
    }

    /// <summary>A web that answers or doesn't, and counts the questions.</summary>
    private sealed class Web : IWebTransport
    {
        public bool Answers { get; set; }

        public int Questions { get; private set; }

        public Task<WebResponse> GetAsync(string url, CancellationToken cancellation = default)
        {
            Questions++;
            return Answers ? Task.FromResult(new WebResponse(WebResponse.NOT_FOUND, 0, Stream.Null, default)) : throw new IOException(url);
        }
    }
}
