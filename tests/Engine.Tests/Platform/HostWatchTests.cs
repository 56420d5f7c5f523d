namespace Engine.Tests;

public class HostWatchTests : GameTest
{
    [Fact]
    public void A_host_that_fell_silent_is_asked_until_it_answers()
    {
        var web = new Web();
        var watch = new HostWatch(web);
        List<bool> heard = [];
        watch.HostChecked += heard.Add;
        Ask("host:/a");
        Ask("https://example.com/");
        WaitSeconds(70);
        Assert.Equal([false], heard);
        Assert.Equal(4, web.Questions);

        web.Answers = true;
        WaitSeconds(30);
        Assert.Equal([false, true], heard);
        WaitSeconds(60);
        Assert.Equal(5, web.Questions);

        void Ask(string url)
        {
            Assert.Throws<IOException>(() => Finish(watch.GetAsync(url)));
            Tick();
        }
    }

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
