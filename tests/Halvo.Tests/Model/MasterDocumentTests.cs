using System;
using System.Collections;
using System.Linq;
using Ardun.Data;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;
using Server.Tests;
using Xunit;

namespace Halvo.Tests.Model;

public sealed class MasterDocumentTests : HostTest
{
    [Fact]
    public void RulesLeaveTheDocumentAsItCame()
    {
        var document = ShippedContent.ReadMaster();
        RootService.OnReceiveClientDataJsonResponse(document);
        foreach (var skill in MasterData.skills)
        {
            foreach (var cell in skill.EnumerateTargetableCells(2, 1, 7, 3))
                Assert.NotEmpty(skill.EnumerateEffectCells(2, 1, cell.x, cell.y, 7, 3));
            Assert.All(skill.GetSkillEffectMasterData(1).sortedDisplayData, value => Assert.NotNull(value.labelMaster));
            Assert.NotNull(skill.motionPatternData);
        }
        Assert.Equal(ShippedContent.Master, Json.Write(document));
    }

    [Fact]
    public void SecondDocumentLeavesNoRowOfTheFirst()
    {
        RootService.OnReceiveClientDataJsonResponse(ShippedContent.ReadMaster());
        var second = ShippedContent.ReadMaster();
        foreach (var table in ClientDataJsonResponse.Tables)
        {
            var rows = (IList)table.GetValue(second)!;
            for (var i = rows.Count - 1; i >= 0; i -= 2) rows.RemoveAt(i);
        }
        RootService.OnReceiveClientDataJsonResponse(second);
        foreach (var table in ClientDataJsonResponse.Tables)
            Assert.Equal(((IEnumerable)table.GetValue(second)!).Cast<object>(), Rows(table.PropertyType.GetGenericArguments()[0]));
    }

    static object[] Rows(Type row) =>
        ((IEnumerable)typeof(GameDb).GetMethod(nameof(GameDb.From))!.MakeGenericMethod(row).Invoke(null, null)!).Cast<object>().ToArray();
}
