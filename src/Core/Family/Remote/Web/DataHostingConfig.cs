namespace Framework.Core;

/// <summary>
/// The list of all files that a web host publishes. It is read from a JSON file on the host, whose names the fields here have.
/// </summary>
public class DataHostingConfig
{
    public string BaseUrl = ""; // a file's address is this, a "/" and the file's key
    public List<FileInfo> FileInfos = [];

    public class FileInfo
    {
        public string Key = "";
        public string Hash = ""; // another one for each version of the file; see ContentHash
    }
}
