using System;
using System.Globalization;
using System.IO;
using System.Linq;
using System.Text;
using Engine;
using Halvo.Models.Data;
using Halvo.Tests.Assets;
using Server.Tests;

namespace Halvo.Tests.Battles;

/// <summary>The game's skills with figures of a single bone, whose motions take as long as the real ones and have the same moments.</summary>
public abstract class SkillTest : BundleTest
{
    const string Body = """
        bone root
        bone 10_hand_r root x=40 y=80
        slot body root -

        """;

    static readonly ClientDataJsonResponse Document = ShippedContent.ReadMaster();
    static readonly string Motions = ReadMotions();

    private protected SkillTest()
    {
        Document.SetGlobalValues();
        Document.SetGameDb();
        SkillData.MakeSkillEffectMasterDataTable();
        GameLayouts.Open();
    }

    /// <summary>As fast as the machine can: nothing is loaded meanwhile.</summary>
    protected bool EndsWithin(int seconds, Func<bool> condition)
    {
        for (var left = seconds * 30; !condition(); left--)
        {
            if (left == 0) return false;
            Host.Step();
        }
        return true;
    }

    protected override void Fill()
    {
        foreach (var type in new[] { "medium", "girl", "large" })
            Bundles.AddFile("avatar_motion_" + type, "skeleton.skel", PackKind.Skeleton, SkeletonWriter.Write(SkeletonText.Parse(type, Body + Motions, "test")));
        foreach (var name in new[] { "ren", "gou", "momo", "shizuku" }) Bundles.Add("avatar_prime_" + name, 8, "head_calm.png");
    }

    /// <summary>Of each motion only "length 27" and "event impact 9" count here.</summary>
    static string ReadMotions()
    {
        var text = new StringBuilder();
        foreach (var file in Directory.GetFiles(Path.Combine(GameLayouts.Content, "motions"), "*.txt").Where(file => !file.EndsWith("poses.txt", StringComparison.Ordinal)).Order())
        {
            var lines = File.ReadLines(file).Select(line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries)).Where(words => words.Length > 1).ToList();
            text.Append("motion ").Append(Path.GetFileNameWithoutExtension(file)).Append(' ').AppendLine(Seconds(lines.Find(words => words[0] == "length")![1]));
            foreach (var words in lines.Where(words => words[0] == "event"))
                foreach (var frame in words.Skip(2)) text.Append("event ").Append(Seconds(frame)).Append(' ').AppendLine(words[1]);
        }
        return text.ToString();
    }

    static string Seconds(string frames) => (float.Parse(frames, CultureInfo.InvariantCulture) / 30).ToString(CultureInfo.InvariantCulture);
}
