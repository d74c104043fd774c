# Read by ctest as it starts: what it runs as one test. The tests of a suite share a process, for starting the client
# takes longer than most of them do; so do the plays of a folder. Others with parameters, the hunts, are long, and each
# has a process of its own.

# Of the longest, ./test runs the first share only. ./test --all runs them all, and so does ./test WORD with a word of
# their names.
set(in_shares "(SeededBattles|RandomMessages|EndlessLists|Refusals)\\..+/")

# Seconds, so that the longest begin first. ctest learns the others as it runs them.
set(cost_FightTest 60)
set(cost_Practice/Plays.RunToTheirEnd/player 50)  # whole weeks
set(cost_Restart 45)
set(cost_RoundsTest 30)
set(cost_LostAnswers 25)
set(cost_FileFuzz 20)
set(cost_UpdateScreen 20)
set(cost_of_hunt 25)
set(cost_of_play 5)

function(add_suites program folder)
  if(NOT EXISTS ${program})
    add_test(${program} ${program})  # ctest reports it as not built
    return()
  endif()
  # The environment may hold a GTEST_FILTER, which this obeys.
  execute_process(COMMAND ${program} --gtest_list_tests WORKING_DIRECTORY ${folder}
    OUTPUT_VARIABLE lines COMMAND_ERROR_IS_FATAL ANY)
  string(REGEX REPLACE " *#[^\n]*" "" lines "${lines}")  # the values of parameters
  string(REPLACE "\n" ";" lines "${lines}")
  foreach(line IN LISTS lines)
    if(line MATCHES "^([A-Za-z0-9_/]+)\\.$")
      set(suite ${CMAKE_MATCH_1})
    elseif(line MATCHES "^  (.+)$")
      set(name ${suite}.${CMAKE_MATCH_1})
      set(run ${suite})
      if(name MATCHES "^(Practice/Plays.+/[a-z]+)_")
        set(run ${CMAKE_MATCH_1})
        math(EXPR cost_${run} "0${cost_${run}} + ${cost_of_play}")
      elseif(name MATCHES "/")
        if(name MATCHES "${in_shares}[1-9]" AND NOT DEFINED ENV{GTEST_FILTER})
          continue()
        endif()
        set(run ${name})
        set(cost_${run} ${cost_of_hunt})
      endif()
      list(APPEND runs ${run})
      string(APPEND filter_${run} "${name}:")
    endif()
  endforeach()
  list(REMOVE_DUPLICATES runs)
  foreach(run IN LISTS runs)
    add_test(${run} ${program} --gtest_brief=1 --gtest_filter=${filter_${run}})
    set_tests_properties(${run} PROPERTIES WORKING_DIRECTORY ${folder} TIMEOUT 600 COST 0${cost_${run}})
  endforeach()
endfunction()
