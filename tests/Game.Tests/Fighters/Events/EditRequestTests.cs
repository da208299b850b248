using Yearlight.Fighters.Events.Editing;

namespace Yearlight.Fighters.Events;

public class EditRequestTests
{
    [Fact]
    public void Only_the_last_listener_of_a_request_answers_it()
    {
        List<string> answers = [];
        EventParamEditEvent.CreateEventGroup.Send(answers.Add);      // nobody there
        EventParamEditEvent.CreateEventGroup.Listen(answer => answer("first"));
        EventParamEditEvent.CreateEventGroup.Listen(answer => answer("second"));
        EventParamEditEvent.EditEventGroup.Listen(answers.Add);

        EventParamEditEvent.CreateEventGroup.Send(answers.Add);

        Assert.Equal(["second"], answers);
        EventParamEditEvent.CreateEventGroup.Listen(null);
        EventParamEditEvent.EditEventGroup.Listen(null);
    }
}
