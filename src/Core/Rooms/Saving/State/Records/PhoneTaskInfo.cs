namespace Framework.Core;

/// <summary>Describes one task of the phone.</summary>
public class PhoneTaskInfo
{
    public string taskId = "";
}
