namespace Framework.Core;

/// <summary>Shows one text.</summary>
public class TooltipsScreen : PhoneScreen
{
    public void ShowTooltip(string text)
    {
        Show("");
        GetComponentBelow<Text>()?.Value = text;
    }
}
