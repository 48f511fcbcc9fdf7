using System.IO;
using Ardun.Data;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;

namespace Halvo.Models.Service;

/// <summary>What this device keeps of the account.</summary>
public sealed partial class UserService
{
    static string TokenFile => TextFileUtil.DocumentPath() + "/oc_token.dat";

    public static void SaveToken(string token)
    {
        Debug.Log("Tokenを保存します");
        TextFileUtil.WriteTextToCompressFile(TokenFile, token);
        ApplicationData.SessionData.Set("token", token);
    }

    /// <summary>An empty text when nobody has signed up here, or the file cannot be read any more.</summary>
    public static string LoadToken()
    {
        if (!File.Exists(TokenFile))
        {
            Debug.Log("Tokenがストレージに保存されていません");
            return "";
        }
        Debug.Log("Tokenをストレージから読み込みます");
        try
        {
            return TextFileUtil.ReadTextFromCompressFile(TokenFile);
        }
        catch (InvalidDataException e)
        {
            // The server knows this device and hands out a new one.
            Debug.LogWarning("Tokenファイルが破損しています: " + e.Message);
            return "";
        }
    }
}
