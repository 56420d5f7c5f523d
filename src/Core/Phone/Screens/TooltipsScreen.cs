namespace Framework.Core;

/// <summary>The toy phone's screen for a short message.</summary>
public class TooltipsScreen : PhoneScreen
{
    public void ShowTooltip(string text)
    {
        Show(taskId: "");
        GetComponentBelow<Text>()?.Value = text;
    }
}
