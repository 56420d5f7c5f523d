namespace Framework.Core;

/// <summary>The tasks that live in other games of the family.</summary>
public class AppsScreen : TaskSelectionScreen;
