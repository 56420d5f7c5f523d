namespace Quorrel.Tests;

public class DebugTests : GameTest
{
    [Fact]
    public void Chatter_is_silent_and_the_rest_reaches_the_log_with_its_context()
    {
        var context = new GameObject("Kettle");
        // None of these reaches the log.
        Debug.Log("silent");
        Debug.LogFramework("silent", context, Debug.SAVE_TEXT_COLOR);
        Debug.LogFrameworkWarning("silent");
        Debug.Assert(false, "silent");

        Debug.LogInfo(1.5f);
        Debug.LogWarningFormat(context, "{0} cups", 2);
        Debug.LogErrorCat("a", 1, null);

        Assert.Equal(
            [(LogKind.Plain, "1.5", null), (LogKind.Warning, "2 cups", context), (LogKind.Error, "a1", null)],
            Logged.Select(line => (line.Kind, line.Message, line.Context)));
        ExpectError("a1");

        Debug.LogFrameworkError("boiled dry", context, "");
        ExpectError("] <color=white>### boiled dry</color>");
    }
}
