namespace Framework.Diagnostics;

/// <summary>
/// A list of the <see cref="DeveloperOptions"/> with their present values. Pressing an option that can be changed gives it the next
/// possible value.
/// </summary>
public class OptionsConsole : Behaviour
{
    private const float SECONDS_BETWEEN_UPDATES = 0.5f;

    public Transform optionsParent = null!;
    public GameObject optionPrefab = null!; // a template of a button with two texts, for the name and the value

    private readonly List<(DeveloperOption Option, Text Value)> _rows = []; // in the order of DeveloperOptions.All

    protected override void WhenEnabled() => StartRoutine(IE_Refresh());

    private IEnumerator IE_Refresh()
    {
        while (true)
        {
            foreach (DeveloperOption option in DeveloperOptions.All.Skip(_rows.Count)) AddRow(option); // the new ones
            foreach ((DeveloperOption option, Text value) in _rows) value.Value = $"{option.Value}";
            yield return Wait.Seconds(SECONDS_BETWEEN_UPDATES);
        }
    }

    private void AddRow(DeveloperOption option)
    {
        GameObject row = Clone(optionPrefab, optionsParent);
        List<Text> texts = row.GetComponentsBelow<Text>();
        texts[0].Value = $"{option.Category}: {option.Name}";
        _rows.Add((option, texts[1]));

        Button button = row.GetComponent<Button>()!;
        bool canBeChanged = option.Choices.Length > 0;
        button.IsInteractable = canBeChanged;
        button.Clicked.AddListener(() => ChooseNext(option));
    }

    /// <summary>Gives an option the value that follows its present one. After the last value comes the first.</summary>
    private static void ChooseNext(DeveloperOption option)
    {
        Array choices = option.Choices;
        int next = (Array.IndexOf(choices, option.Value) + 1) % choices.Length;
        option.Value = choices.GetValue(next);
    }
}
