namespace Framework.Diagnostics;

/// <summary>
/// Shows the <see cref="DeveloperOptions"/> with their present values. A press on one that can be changed takes the next choice.
/// </summary>
public class OptionsConsole : Behaviour
{
    private const float REFRESH = 0.5f; // seconds

    public Transform optionsParent = null!;
    public GameObject optionPrefab = null!; // a template of a button with two texts, for the name and the value

    private readonly List<(DeveloperOption Option, Text Value)> _rows = [];

    protected override void WhenEnabled() => StartRoutine(IE_Refresh());

    private IEnumerator IE_Refresh()
    {
        while (true)
        {
            foreach (DeveloperOption option in DeveloperOptions.All.Skip(_rows.Count)) AddRow(option); // some come later
            foreach ((DeveloperOption option, Text value) in _rows) value.Value = $"{option.Value}";
            yield return Wait.Seconds(REFRESH);
        }
    }

    private void AddRow(DeveloperOption option)
    {
        GameObject row = Clone(optionPrefab, optionsParent);
        List<Text> texts = row.GetComponentsBelow<Text>();
        texts[0].Value = $"{option.Category}: {option.Name}";
        _rows.Add((option, texts[1]));

        Button button = row.GetComponent<Button>()!;
        button.IsInteractable = option.Choices.Length > 0;
        button.Clicked.AddListener(() => TakeNext(option));
    }

    private static void TakeNext(DeveloperOption option)
    {
        Array choices = option.Choices;
        option.Value = choices.GetValue((Array.IndexOf(choices, option.Value) + 1) % choices.Length);
    }
}
