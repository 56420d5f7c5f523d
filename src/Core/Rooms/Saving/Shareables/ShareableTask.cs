namespace Framework.Core;

/// <summary>
/// Something that a phone call brings, such as a taxi. Its own file is named after the game object, which has the id of the task.
/// </summary>
[Saved]
public class ShareableTask : Shareable
{
    public override string NameAndExtensionOnDisk => GameObject.Name + SaveManager.ShareableTasksExtension;
}
