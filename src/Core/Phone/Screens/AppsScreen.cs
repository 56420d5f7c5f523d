namespace Framework.Core;

/// <summary>
/// The toy phone's screen with a button for each other game of the family that can be opened. The base class creates the buttons.
/// </summary>
public class AppsScreen : TaskSelectionScreen;
