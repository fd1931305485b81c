/*
 * Checks that RecordManager keeps saved values through kills, damaged files and disks that refuse
 * to write. A change first belongs to the running step; when the step ends it is in the journal,
 * and later it is found in the record's own JSON file, with a second copy under "Kept".
 * KillAndStart drops what no step has finished, while Reread ends the step and empties the cache,
 * so that the next read comes from the files. Tests that damage files do so between such calls and
 * then compare values, files and log lines.
 */
using System.Text.Json;

namespace Game.Tests;

public sealed class RecordTests : GameTest
{
    private string FileName => PathOf("UserData");

    [Fact]
    public void ValuesComeBackFromTheirFile()
    {
        // Quotes, a backslash, line breaks, braces and a sign outside the basic plane: each would
        // break a file whose escaping is incomplete.
        const string Text = "\"小明\" \\ \n\t🐶 {}";
        RecordManager.SaveRecord("UserData", "Coin", 5);
        RecordManager.SaveRecord("UserData", "Name", Text);
        RecordManager.SaveRecord("UserData", "Share", 0.5f);
        RecordManager.SaveRecord("UserData", "Paid", true);
        RecordManager.SaveRecord("UserData", "Coin", -7);

        Reread();

        Assert.Equal(-7, RecordManager.GetIntRecord("UserData", "Coin", 0));
        Assert.Equal(Text, RecordManager.GetStringRecord("UserData", "Name", null));
        Assert.Equal(0.5f, RecordManager.GetFloatRecord("UserData", "Share", 0));
        Assert.True(RecordManager.GetBoolRecord("UserData", "Paid", false));
        Assert.Equal(3, RecordManager.GetIntRecord("UserData", "Missing", 3));
    }

    [Fact]
    public void AllChangesOfAStepAreSavedWhenItIsOver()
    {
        for (var value = 1; value <= 2; value++)
        {
            RecordManager.SaveRecord("UserData", "Coin", value);
            RecordManager.SaveRecord("BoosterData", "Booster1", value);
            Assert.Equal((value, value), Values());
            // Ends the step, which puts the changes of both records on disk together.
            Robot.Run(0.02f);
            KillAndStart();
            Assert.Equal((value, value), Values());
        }
        // No step ends after this change, so the kill loses it and both records stand at 2.
        RecordManager.SaveRecord("UserData", "Coin", 3);
        KillAndStart();
        Assert.Equal((2, 2), Values());
    }

    /// <param name="cutBy">Bytes of the last step that were not written any more.</param>
    [Theory]
    [InlineData(0, 2)]
    [InlineData(1, 1)]
    [InlineData(30, 1)]
    public void AStepThatWasCutShortIsAsIfItHadNotBeen(int cutBy, int kept)
    {
        for (var value = 1; value <= 2; value++)
        {
            RecordManager.SaveRecord("UserData", "Coin", value);
            RecordManager.SaveRecord("BoosterData", "Booster1", value);
            Robot.Run(0.02f);
        }
        // Cuts bytes off the end of the journal. One missing byte already voids the last step as a
        // whole, so both records fall back to 1 together, not just the one written last.
        using (var journal = File.OpenWrite(Path.Combine(DataFolder, "Record", "Steps.journal"))) journal.SetLength(journal.Length - cutBy);
        KillAndStart();
        Assert.Equal((kept, kept), Values());
        // A journal with a cut end must still take new steps: Coin becomes 9 and Booster1 keeps
        // its value.
        RecordManager.SaveRecord("UserData", "Coin", 9);
        Reread();
        Assert.Equal((9, kept), Values());
    }

    /// <summary>
    /// Each case appends text that is no valid entry to a journal or to the change file beside the
    /// record folder. The start must pass over it, keep the Coin saved before and still accept new
    /// values.
    /// </summary>
    [Theory]
    [InlineData("Record/Steps.journal", "\n5")]
    [InlineData("Record/Steps.journal", "\n[{}]\nnull")]
    [InlineData("Record/Settling.journal", "{\"UserData\":7}\n{\"\\ud800\":{}}")]
    [InlineData("Record.change", "\0\0\0\0")]
    [InlineData("Record.change", "\0\0\0\n\0\0\0\n")]
    [InlineData("Record.change", "Elsewhere\n..\n")]
    public void NonsenseBesideTheRecordsStopsNoStart(string file, string nonsense)
    {
        RecordManager.SaveRecord("UserData", "Coin", 5);
        Robot.Run(0.02f);
        // Ends the running game first, so that the nonsense is met by the next start.
        Statics.Reset();
        File.AppendAllText(Path.Combine(DataFolder, file), nonsense);
        Start();
        RecordManager.SaveRecord("BoosterData", "Booster1", 6);
        Reread();
        Assert.Equal((5, 6), Values());
    }

    [Fact]
    public void TheFileIsAnObjectOfTextsInPlainAscii()
    {
        RecordManager.SaveRecord("UserData", "Coin", 1);
        RecordManager.SaveRecord("UserData", "Name", "é\"");
        RecordManager.SaveRecord("UserData", "Coin", 5);
        Reread();

        // Each value is a JSON text inside a JSON string, so a quote in a name is escaped twice.
        // Numbers are held as text too, and Coin keeps its first place although it was saved again
        // after Name.
        Assert.Equal(
            """{"Coin":"{\"m_type\":2,\"m_content\":\"5\",\"m_enumType\":\"\"}","Name":"{\"m_type\":0,\"m_content\":\"\u00e9\\\"\",\"m_enumType\":\"\"}"}""",
            File.ReadAllText(FileName));
    }

    [Fact]
    public void WhoeverLeavesTheGameFindsEverythingInItsFile()
    {
        Start();
        RecordManager.SaveRecord("UserData", "Coin", 77);
        Stage.Handle(new InputEvent(InputKind.Quit));
        // Quitting ends the step and moves its changes into the record file, which leaves no
        // journal behind.
        Assert.Contains("77", File.ReadAllText(FileName));
        Assert.Empty(Directory.GetFiles(Path.Combine(DataFolder, "Record"), "*.journal"));
    }

    [Fact]
    public void ReadingWritesNothing()
    {
        Assert.Null(RecordManager.GetStringRecord("UserData", "Name", null));
        // Asking for a missing value must not even create the folder.
        Assert.False(Directory.Exists(Path.Combine(DataFolder, "Record")));
    }

    [Fact]
    public void AnEditFromOutsideIsSeenAtTheNextStartAndKept()
    {
        RecordManager.SaveRecord("UserData", "Coin", 5);
        for (var coins = 6; coins < 9; coins++)
        {
            Reread();
            // Coin's text 5 becomes 6, then 7, then 8. From the second turn on Star holds the same
            // number and is changed along with it, which does no harm as Coin alone is checked.
            File.WriteAllText(FileName, File.ReadAllText(FileName).Replace($"\"{coins - 1}\\\"", $"\"{coins}\\\""));
            Start();
            Assert.Equal(coins, RecordManager.GetIntRecord("UserData", "Coin", 0));
            // Makes the game write the file again, so the next turn also shows that the edit was
            // carried over and not replaced by an older copy.
            RecordManager.SaveRecord("UserData", "Star", coins);
        }
    }

    [Theory]
    [InlineData("")]
    [InlineData("{\"Coin\":\"{\\\"m_ty")]
    [InlineData("[1]")]
    [InlineData("\0\0\0\0")]
    public void ADamagedFileIsSetAsideAndItsLastGoodCopyUsed(string damaged)
    {
        RecordManager.SaveRecord("UserData", "Coin", 5);
        Reread();
        // The second turn shows that the good copy was renewed after the first rescue, and that
        // the damaged files are numbered instead of overwriting each other.
        for (var time = 1; time <= 2; time++)
        {
            File.WriteAllText(FileName, damaged);
            // Without this the value would come from memory and the damage would go unseen.
            RecordManager.CleanCache();

            Assert.Equal(5, RecordManager.GetIntRecord("UserData", "Coin", 0));
            RecordManager.SaveRecord("UserData", "Star", time);
            Reread();

            Assert.Equal(5, RecordManager.GetIntRecord("UserData", "Coin", 0));
            Assert.Equal(time, RecordManager.GetIntRecord("UserData", "Star", 0));
            Assert.Equal(damaged, File.ReadAllText(Path.Combine(DataFolder, "Record", "Damaged", $"UserData-{time}.json")));
            Assert.Single(TakeTrouble());
        }
    }

    [Theory]
    [InlineData("5")]
    [InlineData("\"no JSON\"")]
    [InlineData("\"{}\"")]
    [InlineData("\"{\\\"m_type\\\":99,\\\"m_content\\\":\\\"1\\\"}\"")]
    [InlineData("\"{\\\"m_type\\\":1,\\\"m_content\\\":\\\"maybe\\\"}\"")]
    public void OneBadValueCostsNoOther(string bad)
    {
        RecordManager.SaveRecord("UserData", "Coin", 5);
        Reread();
        // Puts the bad entry in front of Coin, so reading has to get past it to reach the good
        // one. The cases are a bare number, a text that is no JSON, an object without fields, an
        // unknown type and a content that does not fit its type.
        var text = File.ReadAllText(FileName).Replace("{\"Coin\"", $"{{\"Bad\":{bad},\"Coin\"");
        File.WriteAllText(FileName, text);

        // An unreadable value counts as missing, so the caller's default comes back and one log
        // line names the key.
        Assert.True(RecordManager.GetBoolRecord("UserData", "Bad", true));
        Assert.Equal(5, RecordManager.GetIntRecord("UserData", "Coin", 0));
        Assert.Contains("Bad", Assert.Single(TakeTrouble()));

        RecordManager.SaveRecord("UserData", "Star", 1);
        Reread();
        // Saving drops the bad entry from the record, so the file as it was, Bad included, is set
        // aside first.
        Assert.Equal(text, File.ReadAllText(Path.Combine(DataFolder, "Record", "Damaged", "UserData-1.json")));
    }

    [Fact]
    public void ADamagedFileIsWholeAgainWithoutAnythingNewToSave()
    {
        RecordManager.SaveRecord("UserData", "Coin", 5);
        Reread();
        var content = File.ReadAllText(FileName);
        // Empties the record file, then its kept copy. Reading and ending a step must bring back
        // the same content in either, though no value was saved.
        foreach (var file in new[] { FileName, Path.Combine(DataFolder, "Record", "Kept", "UserData.json") })
        {
            File.WriteAllText(file, "");
            Assert.Equal(5, RecordManager.GetIntRecord("UserData", "Coin", 0));
            Reread();
            Assert.Equal(content, File.ReadAllText(file));
        }
        TakeTrouble();
    }

    /// <summary>Bytes that no disk writes into a text, pieces that are missing, and whole files: what one file lost the other still has, also the next time.</summary>
    [Fact]
    public void WhateverHappensToOneFileNothingIsLost()
    {
        // A fixed seed makes each run hit the same bytes, so a failure can be repeated.
        var dice = new Random(7);
        for (var key = 0; key < 12; key++) RecordManager.SaveRecord("UserData", $"Count{key}", 1000 + key);
        RecordManager.SaveRecord("UserData", "Name", "小明");
        Reread();
        for (var round = 0; round < 100; round++)
        {
            // Three rounds in four hit the record file, the others its kept copy. Just one of the
            // two is hurt per round, and by the next round both must be whole again.
            var file = dice.Next(4) > 0 ? FileName : Path.Combine(DataFolder, "Record", "Kept", "UserData.json");
            if (dice.Next(10) == 0) File.Delete(file);
            else File.WriteAllBytes(file, Damage(File.ReadAllBytes(file)));
            RecordManager.CleanCache();
            for (var key = 0; key < 12; key++) Assert.Equal(1000 + key, RecordManager.GetIntRecord("UserData", $"Count{key}", 0));
            Assert.Equal("小明", RecordManager.GetStringRecord("UserData", "Name", null));
            RecordManager.SaveRecord("UserData", "Round", round);
            Reread();
        }
        Assert.False(RecordManager.IsPartLost);
        TakeTrouble();

        byte[] Damage(byte[] content)
        {
            var at = dice.Next(content.Length);
            if (dice.Next(4) == 0) return content[..at];
            // Overwrites one to four bytes with values below 0x20 or from 0x80 up. Math.Min stops
            // at the end: with 100 bytes, a start at 98 and a length of 4, two bytes change.
            for (var end = Math.Min(content.Length, at + dice.Next(1, 5)); at < end; at++) content[at] = (byte)(dice.Next(2) == 0 ? dice.Next(0x20) : dice.Next(0x80, 0x100));
            return content;
        }
    }

    [Fact]
    public void AFailedWriteIsToldOnceAndTriedAgain()
    {
        ApplicationManager.Init();
        // A file in the place of the folder stands for a disk that takes nothing.
        var folder = Path.Combine(DataFolder, "Record");
        File.WriteAllText(folder, "");
        RecordManager.SaveRecord("UserData", "Coin", 5);
        RecordManager.SaveRecord("UserData", "Star", 6);
        // Emptying the cache must not lose changes that could not be written yet: Coin is still 5
        // below.
        RecordManager.CleanCache();
        // Three seconds leave time for several attempts, yet the log gets a single line.
        Robot.Run(3);
        Assert.Equal(5, RecordManager.GetIntRecord("UserData", "Coin", 0));
        Assert.Contains("File Create Fail!", Assert.Single(TakeTrouble()));

        File.Delete(folder);
        // With the obstacle gone, the next attempt within this time has to succeed without a new
        // save.
        Robot.Run(1.1f);
        RecordManager.CleanCache();
        Assert.Equal(5, RecordManager.GetIntRecord("UserData", "Coin", 0));
        Assert.Equal(6, RecordManager.GetIntRecord("UserData", "Star", 0));
    }

    [Fact]
    public void AnEmptiedRecordStaysEmptyAndTheOthersKeepPlacesAndColours()
    {
        var kept = (new Vector2(1.5f, -2), new Vector3(1, 2, 3), new SkiaSharp.SKColorF(1, 0.5f, 0, 0.25f));
        RecordManager.SaveRecord("Trial", "Place", kept.Item1);
        RecordManager.SaveRecord("Trial", "Way", kept.Item2);
        RecordManager.SaveRecord("Trial", "Colour", kept.Item3);
        RecordManager.SaveRecord("UserData", "Coin", 5);

        // No step ends between the saves and the kill, so the Trial values survive only because
        // this call puts the waiting changes on disk along with the emptied record.
        RecordManager.CleanRecord("UserData");
        KillAndStart();

        Assert.Equal(0, RecordManager.GetIntRecord("UserData", "Coin", 0));
        Assert.Equal(kept, (RecordManager.GetVector2Record("Trial", "Place", default), RecordManager.GetVector3Record("Trial", "Way", default), RecordManager.GetColorRecord("Trial", "Colour", default)));
    }

    [Fact]
    public void AnotherPlayerFindsNothing()
    {
        RecordManager.SaveRecord("UserData", "Coin", 5);
        Stage.Handle(new InputEvent(InputKind.Quit));
        // One value is in the file by now and one still waits in the step; clearing has to remove
        // both. The folder itself stays, but empty.
        RecordManager.SaveRecord("UserData", "Coin", 6);

        RecordManager.CleanAllRecord();

        Assert.Empty(Directory.GetFileSystemEntries(Path.Combine(DataFolder, "Record")));
        Assert.Equal(0, RecordManager.GetIntRecord("UserData", "Coin", 0));
    }

    [Theory]
    [InlineData(FieldType.String, "", "", "")]
    [InlineData(FieldType.Bool, "", "False", "False")]
    [InlineData(FieldType.Int, "", "0", "0")]
    [InlineData(FieldType.Float, "", "0", "0")]
    [InlineData(FieldType.Vector2, "", "0|0", "<0, 0>")]
    [InlineData(FieldType.Vector3, "", "0|0|0", "<0, 0, 0>")]
    [InlineData(FieldType.Color, "", "1|1|1|1", "#ffffffff")]
    [InlineData(FieldType.Enum, "FaceType", "None", "None")]
    [InlineData(FieldType.IntArray, "", "", "")]
    public void EachKindOfValueBeginsWithSomethingThatCanBeShown(FieldType type, string enumType, string content, string shown)
    {
        // Content is the stored form and the other text the one for display: a Vector2 is stored
        // as "0|0" and shown as "<0, 0>". Colours begin as opaque white, not as zeros.
        var field = SingleField.Default(type, enumType);
        Assert.Equal((content, shown), (field.Content, field.GetShowString()));
    }

    [Theory]
    [InlineData("FaceType", "Happy", null)]
    [InlineData("FaceType", "", "GetEnum Fail Content is null !")]
    [InlineData("FaceType", "happy", "Enum Parse Fail! EnumType is ->FaceType<-")]
    [InlineData("Wallet", "Happy", "GetEnum Fail GetEnumType() is null !\u3000->Wallet<-")]
    [InlineData("", "Happy", "EnumType is Null! ")]
    public void AMemberIsFoundByTheNameOfItsEnumeration(string enumType, string content, string? mistake)
    {
        // Member names must match in case, so "happy" fails. A missing content, an unknown
        // enumeration and an empty type name each have their own message.
        var field = new SingleField(FieldType.Enum, content, enumType);
        if (mistake is null) Assert.Equal(FaceType.Happy, field.GetEnum());
        else Assert.StartsWith(mistake, Assert.Throws<FormatException>(field.GetEnum).Message);
    }

    [Fact]
    public void ListsMembersAndWholeObjectsAreKeptAsText()
    {
        Assert.Equal(["a", "b"], new SingleField(["a", "b"]).GetStringArray());
        Assert.Equal((new SingleField(FieldType.Enum, "Happy", "FaceType"), FaceType.Happy), (new SingleField(FaceType.Happy), new SingleField(FaceType.Happy).GetEnum()));
        var table = new RecordTable();
        table.SetEnumRecord("Face", FaceType.Happy);
        // A table stores an enum member by its name alone, so the field equals one made from the
        // plain text and does not know its enumeration.
        Assert.Equal(new SingleField("Happy"), table.GetRecord("Face"));

        RecordManager.SaveRecord("UserData", "Row", new ProductRow("Coin1000", "coins", 1.5m, "\"金币\""));
        Reread();
        Assert.Equal(new ProductRow("Coin1000", "coins", 1.5m, "\"金币\""), RecordManager.GetTRecord<ProductRow>("UserData", "Row"));
        Assert.Null(RecordManager.GetTRecord<ProductRow>("UserData", "None"));
    }

    private static (int, int) Values() => (RecordManager.GetIntRecord("UserData", "Coin", 0), RecordManager.GetIntRecord("BoosterData", "Booster1", 0));

    /// <summary>What is not saved when the game is killed never will be.</summary>
    private void KillAndStart()
    {
        // Drops the running step without ending it, as a killed process would.
        Statics.Reset();
        Start();
    }

    /// <summary>Ends the step, and forgets all that is not in a file.</summary>
    private void Reread()
    {
        Robot.Run(0.02f);
        RecordManager.CleanCache();
    }

    private string PathOf(string record) => Path.Combine(DataFolder, "Record", record + ".json");
}
